/** Settling in, keeping a team, brand publicity and appeals. */
import { type App, expect, newPhone, test } from '../app'
import { apply, idcard, live, path } from './live'

/**
 * Fills the fields that the personal, company and team forms have in common; the form must already
 * be open.
 */
async function fillInPerson(app: App, name: string) {
  await app.type('真实姓名', name)
  await app.type('身份证号', idcard)
  await app.page.getByRole('button', { name: '所在地区' }).click()
  // The picker has to show its regions before it is confirmed. Confirming without a choice takes
  // the first ones, which arrive as 110000, 110100 and 110101.
  await app.sees('东城区')
  await app.tap('确定')
  await app.type('详细地址', '王府井大街8号')
  await app.type('个人简介', '爱喝茶')
  for (const box of ['点击上传身份证人像面', '点击上传身份证国徽面', '点击上传个人形象照']) await app.pick(box)
}

test('a person settles in, and only the service can read her number', async ({ app }) => {
  test.slow()
  // Sealing the number needs an answer from live/encrypt, so that request fails until mendKey is
  // called.
  const mendKey = await app.drop('live/encrypt')
  await app.open(`${live}/components/liveSettled`, { member: true })
  await app.tap('立刻申请入驻')
  await app.sees('公司名称不能为空')
  // Typed on the company tab and then abandoned; the check of the sent request makes sure that it
  // doesn't travel with the personal application.
  await app.type('公司名称', '半途而废有限公司')

  await app.tap('个人入驻')
  await fillInPerson(app, '沈青')
  await app.tap('立刻申请入驻')
  await app.sees('入驻项目不能为空')

  const projects = app.page.getByRole('button', { name: '入驻项目' })
  await projects.click()
  // The second tap on BIM takes it out and the third puts it back at the end, which turns BIM,
  // 施工管理, 茶叶 into 施工管理, 茶叶, BIM. The taps between them switch to another category and back.
  for (const entry of ['BIM', '施工管理', '生活家居', '茶叶', '工程建设', 'BIM', 'BIM', '确定']) await app.tap(entry)
  await projects.click()
  // 茶叶 is chosen too, but belongs to the other category and so has no button here.
  await expect(app.page.getByRole('button', { pressed: true })).toHaveText(['BIM', '施工管理'])
  await app.tap('门窗')
  // Cancelling drops the tap on 门窗, and the earlier choice stays as it was.
  await app.tap('取消')
  await expect(projects).toHaveText(/施工管理,茶叶,BIM$/)

  await app.tap('立刻申请入驻')
  await app.sees('提交失败，请重试')
  // Without the key the application may not leave at all, not even with the number in readable
  // form.
  expect(app.sent('live/certification')).toEqual([])

  await mendKey()
  await app.doubleTap('立刻申请入驻')
  await app.sees('入驻成功')
  const sent = app.sent('live/certification')
  // The pattern has one entry, so the double tap must have produced exactly one request.
  expect(sent).toMatchObject([{ auth_type: 0, real_name: '沈青', province: 110000, city: 110100, county: 110101 }])
  const categories: unknown = JSON.parse(sent[0]!.category as string)
  expect(categories).toMatchObject([{ id: 12, children: [{}, {}] }, { id: 211 }, { id: 113 }])
  expect(JSON.stringify(sent)).not.toMatch(new RegExp(`${idcard}|半途而废`))
  // The service can open the sealed number, which proves that it was sealed with the right key and
  // not merely made unreadable.
  expect(await app.call(path('personal/index'))).toMatchObject({ data: { idcard_number: idcard } })

  // What the service knows now fills in her application to a team.
  await app.open(`${live}/liveuniondetails?auth_type=1&id=10013`)
  await app.tap('加入团队')
  await app.sees('北京市 北京市 东城区')
  await app.sees('永康海岛旅行')
  await expect(app.find('身份证号')).toHaveValue(idcard)
})

test('a company sends its own pictures, also one that was on its way during a change of tab', async ({ app }) => {
  test.slow()
  await app.open(`${live}/components/liveSettled?type=2`, { member: true })
  // The personal form is filled first, so the company application below can show that nothing of
  // it slips in: real_name is the legal person's, and handler_idcard_front stays empty.
  await fillInPerson(app, '沈青')
  await app.tap('企业入驻')
  const texts = { 公司名称: '青禾茶业', 统一社会信用代码: '91440106MA5C', 法人姓名: '沈禾', 企业简介: '做茶' }
  for (const [field, text] of Object.entries(texts)) await app.type(field, text)
  await app.page.getByRole('button', { name: '入驻项目' }).click()
  await app.tap('BIM')
  await app.tap('确定')
  for (const box of ['营业执照', '身份证人像面', '身份证国徽面']) await app.pick(app.page.getByLabel(`点击上传${box}`).first())

  // The logo is still uploading when the tab changes. Its address has to reach the company form
  // although that form isn't in front when the reply comes.
  const release = await app.hold('ueditor/index')
  await app.pick('点击上传企业logo')
  await app.tap('个人入驻')
  await release()
  await app.tap('企业入驻')
  await app.tap('立刻申请入驻')
  await app.sees('入驻成功')
  await app.hasSent('live/certification', { auth_type: 1, real_name: '沈禾', handler_idcard_front: '', logo_long: expect.stringContaining('/files/') })
})

test('applicants are judged, a member is added by hand, and one is removed', async ({ app }) => {
  test.slow()
  // The leader's own member id serves as the team's id, which is why it is passed on as pid.
  const team = await apply(app, '队长')
  const passed = await apply(app, '阿文', { pid: team }, newPhone())
  const rejected = await apply(app, '阿武', { pid: team }, newPhone())

  await app.open(`${live}/toexamineunionteam?uid=${passed}&team_id=${team}`, { member: true })
  await app.sees('广东省 广州市 天河区')
  await app.doubleTap('通过')
  await app.sees('已通过')
  // Two quick taps may judge the applicant just once.
  expect(app.sent('live/auditteammember')).toHaveLength(1)

  const review = `${live}/Settledexamine?uid=${rejected}&team_id=${team}`
  await app.open(review)
  await app.tap('不通过')
  await app.sees('已拒绝')
  // Opened anew, the review still shows the applicant but no longer offers a decision.
  await app.open(review)
  await app.sees('我是阿武')
  await app.seesNo('通过')

  await app.open(`${live}/liveunionlist`)
  await app.tap('添加')
  await app.tap('手动添加')
  await fillInPerson(app, '阿全')
  const phone = newPhone()
  await app.type('手机号', `${phone}99`)
  await app.tap('立刻添加')
  await app.isOn(`${live}/addway`)
  // Both the identity number and the phone have to be sealed before they are sent.
  expect(JSON.stringify(app.sent('live/teammember'))).not.toMatch(new RegExp(`${idcard}|${phone}`))

  await app.back()
  // The first tap lets members be ticked, the second asks about the ticked ones, and only the
  // third carries out the removal.
  await app.tap('删除')
  await app.page.getByRole('checkbox', { name: '阿文' }).check()
  await app.tap('删除')
  await app.tap('确定删除')
  await app.sees('阿全')
  await app.seesNo(/阿文|阿武/)
  await app.hasSent('live/removeteammember', { team_id: String(team), ids: `[${passed}]` })
})

test('an announced live counts down, is booked, and its anchor followed', async ({ app }) => {
  const { detail } = await app.call<{ detail: { start_time: string } }>(path('live/mixdetail'), { id: 202, from: 'preview' })
  // Parsed in the browser, because a time without a zone is read in the local one, and the test
  // process may run in another.
  const start = await app.page.evaluate(time => Date.parse(time), detail.start_time)
  // 93,784,000 ms are 86,400 + 7,200 + 180 + 4 seconds, so the timer must read one day, two hours,
  // three minutes and four seconds.
  await app.page.clock.setFixedTime(start - 93_784_000)
  await app.open(`${live}/liveuniondetails?auth_type=2&id=202`, { member: true })
  await expect(app.page.getByRole('timer')).toHaveText('1天2时3分4秒')
  // Five seconds past the start, the timer must rest at zero instead of going negative.
  await app.page.clock.setFixedTime(start + 5000)
  await expect(app.page.getByRole('timer')).toHaveText('0天0时0分0秒')

  await app.tap('预约直播')
  await expect(app.page.getByText('已预约', { exact: true })).toHaveCount(2)
  await app.doubleTap('关注')
  await app.quiet()
  // A second request could take the follow back, so the double tap may send one only.
  expect(app.sent('live/attention')).toHaveLength(1)
})

test('a follow whose reply was lost is shown, not undone by the next tap', async ({ app, page }) => {
  // The request is carried out and its reply then thrown away, once. The pattern covers the path
  // with its slash both plain and encoded.
  await page.route(/live%2Fattention|live\/attention/, async route => {
    await route.fetch()
    await route.abort()
  }, { times: 1 })
  await app.open(`${live}/liveuniondetails?auth_type=1&id=10008`, { member: true })
  await app.tap('关注')
  await app.sees('请求失败')
  // The app has to ask the service for the real state: trusting the error would leave the button
  // offering a follow that already exists.
  await app.sees('已关注')
})

test('what the service knows of an applicant comes late, and replaces nothing that she has typed', async ({ app }) => {
  await apply(app, '沈青')
  await app.drop('personal/index', { once: true })
  await app.open(`${live}/components/liveSettled?type=3&id=10013&teamname=海岛旅行`, { member: true })
  await app.type('身份证号', '11010119900307123X')
  // Her number is typed while the known data is still missing. The retry then fills the empty
  // region but must leave the typed number alone.
  await app.tap('加载失败，点击重试')
  await app.sees('广东省 广州市 天河区')
  await expect(app.find('身份证号')).toHaveValue('11010119900307123X')
})

test('a publicity video brings its cover, and saving leads past the list', async ({ app }) => {
  await app.open(`${live}/my`, { member: true })
  await app.tap('店铺')
  await app.tap('品牌宣传')
  await app.tap('新增')
  // The ampersand and spaces would show an encoding mistake on the way to the service and back.
  await app.type('名称', '茶园 & 云海')
  await app.tap('保存')
  // Both unfilled choices still show their placeholder, and nothing has been sent.
  await expect(app.page.getByText('请选择', { exact: true })).toHaveCount(2)
  expect(app.sent('shopslider/saveslider')).toEqual([])

  await app.page.getByRole('button', { name: '分类' }).click()
  await app.tap('视频')
  await app.tap('确定')
  await app.pick('选择视频', 'a.mp4')
  await app.tap('保存')
  await app.isOn(`${live}/my`)
  await app.hasSent('shopslider/saveslider', { type: '2', cover: expect.stringContaining('cover-') })

  await app.open(`${live}/Merchant_Alliance`)
  await app.sees('茶园 & 云海')
  await app.tap('删除')
  await app.tap('确定删除')
  await app.seesNo('茶园 & 云海')
})

test('an anchor appeals against a violation and follows the appeal', async ({ app }) => {
  await apply(app, '沈青')
  // A live with this title leaves a violation behind once it has ended, and its room id is what
  // the appeal refers to.
  const { room_id } = await app.call<{ room_id: number }>(path('live/start'), { title: '全网最低价', category: 1, is_agreement: 1 })
  await app.call(path('live/end'), { room_id })

  await app.open(`${live}/systemmessage`, { member: true })
  await app.tap('查看详情')
  await app.tap('我要申诉')
  await app.tap('提交')
  await app.sees('申诉内容不能为空！')
  await app.type('申诉说明', '标题是口误')
  await app.pick('上传图片', 'a.png', 'b.png')
  await expect(app.find('预览图片2')).toBeVisible()
  await app.tap('删除图片1')
  await app.tap('提交')
  await app.sees('申诉已提交')
  // However the receipt is closed, the appeal that it is for isn't offered again.
  await app.back()
  await app.isOn(`${live}/systemmessage`)
  // Two pictures were uploaded and the first deleted, so exactly one may be sent.
  await app.hasSent('appeal/add', { report_id: String(room_id), img: [{ url: expect.any(String), id: expect.any(Number) }] })

  await app.open(`${live}/appealcenter`)
  // The new appeal must be missing among the failed ones before it is looked for among those under
  // review.
  await app.tap('申诉失败')
  await app.sees('暂无申诉')
  await app.page.getByRole('tab', { name: '审核中' }).click()
  await app.tap('查看详情')
  await app.sees('申诉中，审核时间为3-5天')
  await app.sees('标题是口误')
})
