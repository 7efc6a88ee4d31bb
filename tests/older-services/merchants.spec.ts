/*
 * Takes a new merchant through the whole registration: binding a number, applying with category,
 * city and licence, completing the information and applying again. The steps build on each other,
 * since the later screens show what the earlier ones saved. The second test starts from a merchant
 * who has already passed and only checks her way to the back office.
 */
import { type App, expect, test } from '../app'
import { asLegacyMember, bindNumber } from './session'

const registration = '/pages/commercialTenant/enter'
/** Only a phone shell looks up an address. */
const inShell = (app: App) => ({ ...asLegacyMember(app), platform: 'android' })

test('a merchant binds her number, registers and completes her information', async ({ app, context }) => {
  await context.grantPermissions(['geolocation'])
  await context.setGeolocation({ latitude: 23.1, longitude: 113.3 })
  await app.open(registration, inShell(app))
  await app.sees('请先绑定手机号')
  await app.tap('确定')
  await app.isOn('/pages/memberCenter/bindPhone')
  // The number is bound by calls to the backend and not on the screen that is open, so
  // registration has to be opened anew afterwards.
  await bindNumber(app)

  await app.open(registration, inShell(app))
  const address = app.page.getByPlaceholder('请输入办公地址')
  // Filled in from the position that the browser context was given above.
  await expect(address).toHaveValue(/阅江西路/)
  await app.type('请输入公司名称', '云岭茶业')
  // The form names one missing field per attempt, first the category and then the city.
  await app.tap('立即申请入驻')
  await app.sees('请选择项目分类!')
  await app.tap('请选择招聘岗位')
  await app.tap('餐饮食品')
  await app.sees('连锁餐饮')
  await app.tap('确定')
  await app.sees('餐饮食品-连锁餐饮')
  await app.tap('立即申请入驻')
  await app.sees('请选择公司城市，省市区!')
  await app.tap('省-市-区')
  await app.sees('东城区')
  await app.tap('确定')
  await app.type('请输入办公地址', '阅江路 88 号')
  await app.pick('上传图片', 'licence.png')
  await app.tap('立即申请入驻')
  await app.sees('申请已保存，请完善商户资料')
  // The category travels as positions counted from 0: 餐饮食品 is at 1 and 连锁餐饮 at 0 within it. The
  // company's nature was never picked, so its prompt text is sent as the value.
  const application = {
    info: { categoryIndex: [1, 0], companyindustry: '请输入公司性质', street: '阅江路 88 号' },
    diyform: { f_data: { diygongsimingcheng: '云岭茶业', diyyingyezhizhao: { images: [{ filename: 'licence.png' }] } } },
  }
  await app.hasSent('merch.register', { uniappData: application })
  await app.seesNo('点击前往商户后台')

  await app.tap('点击立即完善资料')
  await app.type('例如鞋帽，化妆品等', '茶叶')
  await app.type('简单介绍下商户', '产地直供')
  await app.tap('门店')
  await app.type('您的称呼', '苏女士')
  await app.type('您的手机号', '12800138000')
  await app.tap('提交审核')
  await app.sees('请稍输入正确的手机号')
  await app.type('您的手机号', app.phone)
  // When the reply to the first submission is lost, the member must learn that her information is
  // already there, and the next tap takes her back to registration.
  await app.loseReply('merch.register.info', { once: true })
  await app.tap('提交审核')
  await app.sees('您已经提交了信息，请等待我们联系您！')
  await app.tap('提交审核')
  await app.isOn(registration)
  await app.hasSent('merch.register.info', { uniappData: { sourcetype: 2, salecate: '茶叶' } })
  await app.tap('点击立即完善资料')
  await app.sees('您已经提交了信息，请等待我们联系您！')
  await expect(app.page.getByRole('radio', { name: '门店' })).toBeChecked()

  // Sent again untouched, the application keeps its category, and its address until the member wants another.
  await app.open(registration, inShell(app))
  await app.quiet()
  await expect(address).toHaveValue('阅江路 88 号')
  await app.tap('定位')
  await expect(address).toHaveValue(/阅江西路/)
  await app.tap('重新提交申请')
  await app.sees('提交成功')
})

test('a merchant who has passed goes on to the back office', async ({ app }) => {
  await app.open(registration, { member: '13800138001', stored: { openid: 'o-13800138001' } })
  await app.tap('点击前往商户后台')
  await app.isOn('/pages/announcementPage/webView?loc=true')
  await expect(app.page.frameLocator('iframe').getByText('经营内容：茶叶、茶具')).toBeVisible()
})
