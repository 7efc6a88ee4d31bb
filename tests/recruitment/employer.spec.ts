/*
 * Follows an employer from the licence and company card to posting, changing and shelving a job,
 * and on to addresses, the company profile and the session. Tests that need a company found it by
 * a direct call, while others create it on screen. The long job test is one chain: the draft, the
 * addresses and the count of save requests carry over from step to step, so an added or removed
 * submission shifts the later expectations. Failures are injected once, right before the tap they
 * concern.
 */
import { type App, expect, test } from '../app'

const area = '/pages/recruitment'
const own = `${area}/recruit/user`
const service = 'shared/boss/api.php?s='
/**
 * Shop actions go through one plugin entry: shop('goods', 'list') names the control and the action
 * in the query.
 */
const shop = (control: string, action: string) => `${service}plugins/index&pluginsname=shop&pluginscontrol=${control}&pluginsaction=${action}`

/**
 * A string matches part of a button's name, so the row is still found once its value stands beside
 * its label. Where several visible buttons fit, the last in the page is taken.
 */
const row = (app: App, name: string) => app.page.getByRole('button', { name }).filter({ visible: true }).last()

/** Opens a row's wheel, and confirms it after turning it to an entry nearby. */
async function choose(app: App, name: string, entry?: string) {
  await row(app, name).click()
  const wheels = app.page.locator('.wheel-sheet')
  // The entries may still be loading when the sheet opens, and confirming an empty wheel would
  // choose nothing.
  await wheels.locator('li').first().waitFor()
  if (entry) await wheels.getByText(entry, { exact: true }).last().click()
  await app.tap('确定')
  // The sheet has to be gone before the next row is tapped, or the following call would find the
  // old wheels.
  await expect(wheels).toHaveCount(0)
}

/** Makes the test's member an employer, of a company that is named after their number. */
const foundCompany = (app: App) => app.call(shop('index', 'add'), {
  avatar: 'sandbox://images/avatar.png',
  contacts_name: '方晴',
  company_name: `公司${app.phone}`,
  job: '经理',
  company_license: 'sandbox://images/licence.png',
  contacts_tel: app.phone,
})

async function addAddress(app: App, street: string) {
  await app.tap('添加地址')
  // Submitted empty on purpose, to see the first missing field named before anything is filled in.
  await app.tap('提交')
  await app.sees('请填写联系人')
  await app.type('联系人', '方晴')
  await app.type('联系电话', app.phone)
  // No entry is given, so the wheels are confirmed as they stand, at 北京市-北京市-东城区.
  await choose(app, '工作城市')
  await app.sees('北京市-北京市-东城区')
  await app.type('详细地址', street)
  await app.tap('提交')
  await app.isOn(`${own}/address/index`)
}

test('a member becomes an employer with a licence, and the entry follows the role', async ({ app }) => {
  await app.open(`${area}/user/setting`, { member: true })
  // The change of role gets lost once, and 重新加载 must repeat it and still lead on to the company
  // card.
  await app.drop('personal/identitysave', { once: true })
  await app.tap('切换身份')
  await app.tap('重新加载')
  await app.isOn(`${own}/company/createCard`)
  await app.back()
  await app.isOn(`${area}/user/setting`)

  await app.open(`${own}/company/createCard`)
  await app.type('姓名', '方晴')
  await app.type('我的公司', '晴川设计有限公司')
  await app.type('我的职务', '合伙人')
  await app.type('电话号码', app.phone)
  await app.refuse('Personal/userAvatarUpload', { message: '图片太大', once: true })
  await app.pick('营业执照')
  await app.sees('图片太大')
  // The refused picture must not count as a licence, so the form still asks for one.
  await app.tap('完成')
  await app.sees('请上传营业执照！')
  await app.pick('营业执照')
  // Waits until the uploaded file is shown; tapping 完成 earlier would meet a form without its
  // licence.
  await expect(row(app, '营业执照').locator('img')).toHaveAttribute('src', /\/files\//)
  await app.doubleTap('完成')
  await app.sees('创建成功')
  // Another click while the success is still showing, sent straight to the button. The single
  // entry expected below proves that neither this nor the double tap created a second company.
  await app.find('完成').dispatchEvent('click')
  await app.isOn(`${own}/index`)
  // No avatar was picked, so a ready-made picture goes out in its place.
  expect(app.sent('shop/index/add')).toMatchObject([{ avatar: expect.stringMatching(/boss\/13\.jpg$/), job: '合伙人' }])

  await app.open('/pages/home/index')
  await app.tap('直聘')
  // The same entry on the home page now opens the employer's side, because the role was changed
  // above.
  await app.isOn(`${area}/recruit/index`)
  await app.back()
  await app.isOn('/pages/home/index')
})

test('a job is posted with a new address, refused once, changed and shelved', async ({ app }) => {
  await foundCompany(app)
  // The search word is the member's number, which is part of the company name, so jobs of other
  // companies don't enter the count.
  const found = async () => (await app.call<{ total: number }>(shop('goods', 'list'), { keyword: app.phone })).total
  await app.open(`${own}/index`, { member: true })
  await app.tap('发布职位')
  await app.tap('下一步')
  await app.sees('请选择招聘类型')
  await app.tap('实习生招聘')
  await row(app, '职位名称').click()
  await app.tap('Go工程师')
  await app.type('职位描述', '写服务\n做评审')
  await app.tap('下一步')

  await choose(app, '经验要求', '1年')
  await choose(app, '最低学历')
  // Just the 3 is turned to. The 8 of 3-8K comes from where the sheet stood.
  await choose(app, '薪资范围', '3')
  // What has been filled in stays, also of a step that was left.
  await app.back()
  await app.page.reload()
  await expect(app.page.getByLabel('职位描述')).toHaveValue('写服务\n做评审')
  await app.tap('下一步')
  await expect(row(app, '薪资范围')).toContainText('3-8K')
  await app.tap('发布')
  await app.sees('请填写工作地址')
  await row(app, '工作地址').click()
  await app.sees('暂无地址')
  await addAddress(app, '东四北大街 1 号')
  await app.tap('东四北大街 1 号')
  await app.sees('北京市北京市东城区东四北大街 1 号')
  await app.tap('发布')
  await app.sees('请勾选招聘行为管理规范协议')
  await app.page.getByRole('checkbox').click()
  // A refusal is a clear answer, so the form stays and can be sent again directly, unlike the lost
  // request that follows.
  await app.refuse('shop/goods/save', { once: true })
  await app.tap('发布')
  await app.sees('服务繁忙')
  // It may be posted all the same: another tap would then post it twice.
  await app.drop('shop/goods/save', { once: true })
  await app.tap('发布')
  await app.sees('结果未知，请先查看记录')
  await app.isOn(`${own}/jobs/jobmanage`)
  // The steps are gone from beneath the list, and come up again as they were filled in.
  await app.back()
  await app.isOn(`${own}/index`)
  await app.tap('发布职位')
  await app.tap('下一步')
  await app.sees('东四北大街 1 号')
  await app.page.getByRole('checkbox').click()
  await app.tap('发布')
  // After an unknown outcome the app asks before it sends again, and this tap confirms.
  await app.tap('再次提交')
  await app.sees('发布成功')
  await app.find('发布').dispatchEvent('click')
  // An early step back doesn't bring the first step up again, as if nothing had been posted.
  await app.back()
  await app.isOn(`${own}/jobs/jobmanage`)
  const job = { title: 'Go工程师', job_type: 3, content_web: '写服务\n做评审', simple_desc: '', job: '1年', salary: '3-8K', salary_other: '12薪' }
  // Three requests with the same content: the refused one, the lost one and the one that
  // succeeded. The click sent to the button after the success must not add a fourth.
  expect(app.sent('shop/goods/save')).toMatchObject([job, job, job])
  // The draft outlives the failures but has to be gone after the success, or the next job would
  // start with this one's answers.
  expect(await app.stored('companyUserResume')).toBeNull()
  expect(await found()).toBe(1)

  await app.tap('已上架')
  await app.tap('Go工程师')
  await app.sees('Go工程师（实习生招聘）')
  await row(app, '工作地址').click()
  await addAddress(app, '朝阳门内大街 2 号')
  await app.tap('朝阳门内大街 2 号')
  await app.isOn(`${own}/jobs/jobupdate`)
  await app.tap('提交')
  await app.isOn(`${own}/jobs/jobmanage`)
  await app.sees('东城区朝阳门内大街 2 号')

  await app.tap('Go工程师')
  await app.type('职位描述', '带新人')
  // A successful 下架 turns the button into 上架, so a second tap that got through would put the job
  // straight back up.
  await app.doubleTap('下架')
  await app.sees('下架成功')
  await app.sees('上架')
  // The text was typed but never submitted; shelving must not reload the form over it.
  await expect(app.page.getByLabel('职位描述')).toHaveValue('带新人')
  await app.back()
  await app.sees('暂无职位')
  await app.tap('已下架')
  await app.sees('Go工程师')
  expect(await found()).toBe(0)

  await app.back()
  await app.isOn(`${own}/index`)
  // Three attempts at posting and one change of the address. Shelving goes by another request and
  // doesn't count here.
  expect(app.sent('shop/goods/save')).toHaveLength(4)

  await app.open(`${own}/address/index`)
  await app.page.getByRole('button', { name: '预览' }).last().click()
  await app.page.getByRole('radio', { name: '否' }).click()
  await app.tap('提交')
  await app.isOn(`${own}/address/index`)
  await app.hasSent('useraddress/save', { address: '朝阳门内大街 2 号', county_name: '东城区', is_default: 0 })
  // The address just saved was the default one, so after 否 no address is ticked.
  await expect(app.page.getByRole('radio', { checked: true })).toHaveCount(0)
  await app.page.getByRole('button', { name: '预览' }).first().click()
  // The reply is lost this time, yet the list must end up without the address: one entry remains.
  await app.loseReply('useraddress/delete', { once: true })
  await app.tap('删除')
  await app.tap('确定')
  await expect(app.page.getByRole('radio')).toHaveText([/朝阳门内大街/])
})

test('a new employer is led to the company card before she fills in a job, and comes back from it', async ({ app }) => {
  // Identity 2 is the employer's role; no company is founded, which is what sends the member to
  // the card first.
  await app.call(`${service}personal/identitysave`, { identity: 2 })
  await app.open(`${own}/index`, { member: true })
  await app.tap('发布职位')
  await app.isOn(`${own}/company/createCard`)
  await expect(app.page.locator('.toast')).toHaveText('请先创建企业名片')
  await app.type('姓名', '方晴')
  await app.type('我的公司', `公司${app.phone}`)
  await app.type('我的职务', '合伙人')
  await app.type('电话号码', app.phone)
  await app.pick('营业执照')
  await expect(row(app, '营业执照').locator('img')).toHaveAttribute('src', /\/files\//)
  await app.tap('完成')
  // On this way the finished card leads to the job form that was asked for, not to the employer's
  // home as when it is opened by itself.
  await app.isOn(`${own}/jobs/publishRecruit`)

  await app.back()
  await app.tap('公司主页')
  await app.tap('基本信息')
  await app.sees('公司简称')
})

test('a company gets its profile, and a video that shows its progress', async ({ app }) => {
  await foundCompany(app)
  await app.open(`${own}/company/brandmessage`, { member: true })
  await app.tap('基本信息')
  await app.type('公司简称', '晴川')
  await app.tap('提交')
  await app.sees('请上传LOGO')
  await app.pick('上传图片')
  await app.tap('提交')
  await app.isOn(`${own}/company/brandmessage`)
  // The contact's job isn't typed in this test: it comes from the founding of the company and must
  // not be lost when the profile is saved.
  await app.hasSent('shop/index/save', { short_name: '晴川', contact_job: '经理', logo: expect.stringContaining('/files/') })

  await app.tap('公司视频')
  await app.sees('暂时信息')
  await app.tap('添加')
  await app.type('标题', '工作室一日')
  const release = await app.hold('ueditor/index')
  await app.pick('上传视频', 'day.mp4')
  await expect(app.page.getByRole('progressbar')).toBeVisible()
  // Submitted while the upload is still held. Once it is released, the form has to finish without
  // another tap.
  await app.tap('提交')
  await release()
  await app.isOn(`${own}/company/file/list?type=4`)
  await expect(app.page.locator('video')).toHaveAttribute('src', /\/files\/.*\.mp4$/)

  await app.tap('修改')
  await app.type('描述', '从早到晚')
  await app.tap('提交')
  await app.isOn(`${own}/company/file/list?type=4`)
  await app.sees('从早到晚')
  await app.tap('删除')
  await app.tap('确定')
  await app.sees('暂时信息')
})

test('the own sign-in starts the recruitment session alone, and signing out ends both', async ({ app }) => {
  await app.open(`${area}/user/login`)
  await app.type('请输入手机号', app.phone)
  await app.tap('获取验证码')
  await expect.poll(() => app.sms).not.toBe('')
  await app.type('请输入验证码', app.sms)
  await app.page.getByRole('button', { name: '登录', exact: true }).click()
  await app.isOn(`${area}/jobhunt/index`)
  // The recruitment keeps a token of its own beside the general one, and this sign-in may set
  // nothing but the former.
  expect(await app.stored('boss_token')).toBeTruthy()
  expect(await app.stored('token')).toBeNull()

  // The old draft is planted so that its loss can be seen: choosing to apply must start over with
  // the identity alone.
  await app.open(`${area}/user/excessive`, { member: true, stored: { userResume: { realname: '旧的' } } })
  await app.tap('我要应聘')
  await app.isOn(`${area}/jobhunt/user/resume/createvita`)
  expect(await app.stored('userResume')).toEqual({ identity: 1 })

  await app.open(`${area}/user/setting`)
  await app.tap('退出登录')
  await app.isOn(`/pages/loginAndRegister/login?pagename=boss&tourl=${area}/index`)
  // The key is passed as the message too, so a failure names the entry that was left behind.
  for (const key of ['token', 'boss_token', 'userinfo']) expect(await app.stored(key), key).toBeNull()
})
