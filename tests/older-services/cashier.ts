import type { App } from '../app'

/** From the cashier to the member's consent to go on. */
export async function payByTransfer(app: App) {
  await app.tap('线下转账人工打款')
  await app.tap('上传转账截图')
  await app.tap('确认')
  await app.pick('上传图片', 'transfer.png')
  await app.quiet()
  await app.seesNo('上传中~')
  await app.tap('提交')
  await app.sees('点击确认返回岗位管理中心查看！')
  await app.tap('确认')
}

/** The clerk checks the member's vouchers at once. */
export const checkVouchers = (app: App) => app.call('legacy/app/krn_api.php?r=sandbox.orders.check')
