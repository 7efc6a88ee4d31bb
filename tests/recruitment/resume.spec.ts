/*
 * Builds a resume with the step-by-step wizard and then edits one section by section. The wizard
 * test is a single chain in which answers given early must survive reloads and steps back until
 * they are sent together, so a changed choice has to be changed in the final request too. The
 * editing tests start from a resume added by a direct call or from a fixed answer. Small helpers
 * turn wheels, expect a refusal or move on a step, and each waits for its result before the next
 * action.
 */
import { type App, expect, test } from '../app'

const wizard = '/pages/recruitment/jobhunt/user/resume'
const service = 'shared/boss/api.php?s='
const thisYear = new Date().getFullYear()

const wheel = (app: App, at = 0) => app.page.locator('.van-picker-column').nth(at)

/** Turns each wheel of the open sheet to an entry, and confirms. */
async function turnTo(app: App, ...entries: string[]) {
  await expect(wheel(app)).toBeVisible()
  for (const [at, entry] of entries.entries()) {
    // The event goes straight to the entry, which may be scrolled out of the wheel's window and so
    // be out of reach for a real click.
    await wheel(app, at).getByText(entry, { exact: true }).dispatchEvent('click')
    // Waits until the wheel has taken the entry, since confirming too early would send the value
    // it stood on before.
    await expect(wheel(app, at).locator('.van-picker-column__item--selected')).toHaveText(entry)
  }
  await app.tap('确定')
}

/**
 * The name is matched in part, so a row is found with or without its value; among visible matches
 * the last in the page wins.
 */
const row = (app: App, label: string) => app.page.getByRole('button', { name: label }).filter({ visible: true }).last()

async function isRefused(app: App, button: string, reason: string) {
  await app.tap(button)
  // Tests the toast as a whole, so it holds the one reason and nothing of an earlier message.
  await expect(app.page.locator('.toast')).toHaveText(reason)
}

async function goOnTo(app: App, step: string) {
  // Tapped twice on purpose in every step: the second tap must neither skip a step nor open the
  // same one twice, which the count of uncovered screens shows once things are quiet.
  await app.doubleTap('下一步')
  await app.isOn(`${wizard}/${step}`)
  await app.quiet()
  await expect(app.page.locator('.screen:not(.covered)')).toHaveCount(1)
}

test('the wizard makes one resume, over a restart, and employers find it', async ({ app }) => {
  test.slow()
  // The number makes the name unique, so the search at the end can expect exactly one resume.
  const name = `苏${app.phone}`
  await app.open('/pages/recruitment/jobhunt/index', { member: true })
  await app.tap('我要应聘')
  await isRefused(app, '下一步', '姓名不能为空')
  await app.type('请输入姓名', name)
  await app.tap('女')
  await app.tap('出生年月')
  await turnTo(app, '1996年', '05月')
  await goOnTo(app, 'createvitaidentity')
  await app.tap('在职-月内到岗')
  await goOnTo(app, 'firstwork')
  // The row is found by the form of its month, so the test doesn't depend on the one it starts
  // with.
  await app.tap(/^\d{4}年\d\d月$/)
  await turnTo(app, '2018年', '07月')
  await goOnTo(app, 'nowWork')

  await isRefused(app, '下一步', '请选择职位')
  await app.type('输入职位名称', 'java')
  // The search for "java" ignores case: Java工程师 stays and Go工程师 goes.
  await app.seesNo('Go工程师')
  await app.tap('Java工程师')
  await goOnTo(app, 'nowCompany')
  await app.type('搜索公司,也可手动输入~', '不存在')
  await app.sees('没有搜索到该公司')
  await app.type('搜索公司,也可手动输入~', '云栖')
  await app.tap(/云栖智能/)
  await goOnTo(app, 'entryTime')

  await app.page.reload()
  await app.sees(/在什么时候入职.*云栖智能/)
  await app.tap(/^\d{4}年\d\d月$/)
  await turnTo(app, '2020年', '03月')
  await goOnTo(app, 'workDetail')
  await app.tap('换一个')
  await app.sees('Go工程师')
  await app.type('请输入内容', '订单系统')

  // Back to the name, and on: each step still has its answers, also what was only typed.
  const steps = ['createvita', 'createvitaidentity', 'firstwork', 'nowWork', 'nowCompany', 'entryTime', 'workDetail']
  // Goes back over the six steps before workDetail, from the latest to the first.
  for (const step of steps.slice(0, -1).reverse()) {
    await app.back()
    await app.isOn(`${wizard}/${step}`)
  }
  await expect(app.page.getByPlaceholder('请输入姓名')).toHaveValue(name)
  await expect(row(app, '女')).toHaveAttribute('aria-pressed', 'true')
  // Forward again without filling anything in, stopping at nowWork to look at the chosen position;
  // the next loop covers the remaining three steps.
  for (const step of steps.slice(1, 4)) await goOnTo(app, step)
  await expect(row(app, 'Java工程师')).toHaveAttribute('aria-pressed', 'true')
  for (const step of steps.slice(4)) await goOnTo(app, step)
  await expect(app.page.getByPlaceholder('请输入内容')).toHaveValue('订单系统')
  await goOnTo(app, 'chooseskill')
  for (const skill of ['Redis', 'Spring', 'MySQL', 'Linux', '英语']) await app.tap(skill)
  // Five skills are taken, so the sixth is turned away. Dropping MySQL then leaves the four that
  // are sent, joined by bars.
  await isRefused(app, '微服务', '最多选取5个')
  await app.tap('MySQL')
  await app.sees('4/5')
  await goOnTo(app, 'education')
  await app.tap('本科')
  await goOnTo(app, 'studyTime')
  // Before the entry year that the step starts with, which has to follow.
  await app.tap('毕业年份')
  // Choosing 2018 as the graduation pulls the later entry year down to 2018 as well, and from then
  // on the wheel for the entry year ends there.
  await turnTo(app, '2018')
  await expect(row(app, '入学年份')).toContainText('2018年')
  await app.tap('入学年份')
  await expect(wheel(app).locator('li').last()).toHaveText('2018')
  await turnTo(app, '2014')
  await goOnTo(app, 'hopeWork')

  await app.drop('citys.json', { once: true })
  await app.tap('请选择城市')
  await app.tap('获取失败，点击重试')
  for (const city of [/^上海/, /^北京/]) await app.page.locator('.letter-city-list-hot').getByText(city).click()
  await app.tap('请选择期望职位')
  // These are exactly the five allowed, so the next tap on another is refused.
  for (const position of ['架构师', 'Java工程师', 'Go工程师', 'iOS工程师', '算法工程师']) await app.tap(position)
  await app.seesNo('想找哪些工作？')
  await app.tap('你的期望职位是（可多选）')
  await isRefused(app, '测试工程师', '最多选取5个')
  // Takes back three of the five by tapping them again and leaves 架构师 and Java工程师.
  for (const position of ['Go工程师', 'iOS工程师', '算法工程师', '确定']) await app.tap(position)
  await goOnTo(app, 'hopeMonthlyPay')
  await app.tap('最高薪资')
  // The highest pay is set first to show that the lowest can't be left out; its wheel then has
  // eight entries, and 5 gives the 5K-8K of the request.
  await turnTo(app, '8')
  await isRefused(app, '下一步', '请选择最低薪资')
  await app.tap('最低薪资')
  await expect(wheel(app).locator('li')).toHaveCount(8)
  await turnTo(app, '5')
  await goOnTo(app, 'personalEdge')
  await app.type(/你的第二名片/, '爱钻研')
  await goOnTo(app, 'chooseAvatar')

  await app.tap('虚拟头像2')
  await app.refuse('resume/add', { once: true })
  await isRefused(app, '开启求职之旅', '服务繁忙')
  // The refusal must leave the draft and the button usable; of this double tap one request may go
  // out, which makes two with the refused one.
  await app.doubleTap('开启求职之旅')
  await app.isOn('/pages/recruitment/jobhunt/list/index')
  await app.back()
  await app.isOn('/pages/recruitment/jobhunt/index')
  expect(app.sent('resume/add')).toHaveLength(2)
  // Collects the answers of the whole wizard. 女 goes out as sex 1, the two years as numbers, and
  // the positions as Java工程师 before 架构师 although they were tapped the other way round, with their
  // ids in the same order.
  await app.hasSent('resume/add', {
    identity: 1,
    name,
    sex: 1,
    birthday: '1996-05',
    identity_job: 1,
    job_status: 2,
    work_time: '2018-07',
    job_time: '2020-03',
    cate_name: 'Java工程师',
    job_memo: '订单系统',
    hot_skill: 'Redis|Spring|Linux|英语',
    edu_degree: '本科',
    edu_start_time: 2014,
    edu_end_time: 2018,
    expect_cate_name: 'Java工程师,架构师',
    expect_cate_id: '10101,10104',
    city: expect.stringMatching(/^上海.?,北京/),
    salary: '5K-8K',
    advantage: '爱钻研',
    avatar: expect.stringContaining('woman'),
  })

  // Asks under another member's number, by one of the expected positions, so the resume has to be
  // found by others. The pay sent as 5K-8K comes back as 5-8K.
  const found = await app.call(`${service}resume/list`, { cate_id: 10104, keyword: name }, '13800138001')
  expect(found).toMatchObject({ total: 1, data: [{ resume_name: name, salary: '5-8K', qualification: '本科' }] })
})

async function openOwnResume(app: App) {
  // Added through the service, as the wizard has its own test. The two expected positions matter:
  // a later test adds a third and reaches the limit.
  await app.call(`${service}resume/add`, {
    name: '周禾',
    sex: 2,
    job_status: 1,
    avatar: 'sandbox://images/avatar-man-1.png',
    birthday: '1995-02',
    work_time: '2017-07',
    cate_id: 10101,
    company_name: '老东家',
    job_time: '2020-03',
    job_memo: '写接口',
    edu_degree: '大专',
    edu_start_time: 2013,
    edu_end_time: 2016,
    expect_cate_id: '10101,10102',
    city: '杭州',
    salary: '5K-8K',
    advantage: '爱钻研',
  })
  // A week after a sign-in elsewhere, which leaves the recruitment no token of its own.
  await app.open(`${wizard}/onlinevitae`, { member: true, stored: { boss_token: '', refreshTime: 0 } })
}

async function submit(app: App) {
  await app.tap('提交')
  await app.isOn(`${wizard}/onlinevitae`)
}

test('the personal data, the job state and the strengths are changed', async ({ app }) => {
  await openOwnResume(app)
  await app.tap('离职-随时到岗')
  await turnTo(app, '在职-考虑机会')
  await expect(row(app, '求职状态')).toContainText('在职-考虑机会')

  await app.tap('周禾')
  await isRefused(app, '提交', '请填写微信号')
  // The resume's sex 2 shows as 男, and the tap on that value opens the choice.
  await app.tap('男')
  await app.sees('请选择性别')
  await app.tap('保密')
  await app.type('微信号:', 'zhouhe')
  await app.type('邮箱:', 'zhouhe@example.com')
  await app.type('所在地址:', '杭州')
  // Held so that the submission comes in the middle of the upload. After the release the form must
  // go on by itself, with the new picture and not the old one.
  const release = await app.hold('Personal/userAvatarUpload')
  await app.pick(row(app, '头像:'))
  await app.tap('提交')
  await expect(app.page.locator('.toast')).toHaveText('上传中')
  release()
  await app.isOn(`${wizard}/onlinevitae`)
  await app.hasSent('personal/save', { gender: 0, birthday: '1995-02', avatar: expect.not.stringContaining('avatar-man') })
  await app.sees(/^保密 · /)

  await app.tap('个人优势')
  // Filling in an empty text clears the old one, and an empty text is refused.
  await app.type('请输入内容', '')
  await isRefused(app, '提交', '请填写个人优势')
  await app.type('请输入内容', '能扛事')
  await submit(app)
  await app.sees('能扛事')
})

test('entries of each section are added, changed and deleted', async ({ app }) => {
  test.slow()
  await openOwnResume(app)
  await app.tap('新增求职期望')
  await isRefused(app, '提交', '请选择期望职位')
  await app.seesNo('删除')
  await row(app, '期望职位:').click()
  await app.tap('设计')
  await app.tap('UI设计师')
  await row(app, '薪资范围:').click()
  // Lowest and highest may be equal, which then reads 8-8K.
  await turnTo(app, '8', '8')
  await row(app, '期望地点:').click()
  await app.tap(/^上海/)
  await app.doubleTap('提交')
  await app.sees(/UI设计师\s+8-8K/)
  // The id 0 marks an entry that is new. One request is expected from the double tap.
  expect(app.sent('resume/expectsave')).toMatchObject([{ expect: [{ id: 0, expect_city_id: expect.any(String) }] }])
  await app.isOn(`${wizard}/onlinevitae`)
  await expect(app.page.getByLabel('新增求职期望'), 'three are the most').toHaveCount(0)

  await app.tap('老东家')
  await app.type('公司名称:', '新东家')
  await row(app, '薪资范围:').click()
  await turnTo(app, '6', '9')
  await app.refuse('resume/jobsave', { once: true })
  // What was typed has to survive the refusal, since the next submission sends it without filling
  // it in again.
  await isRefused(app, '提交', '服务繁忙')
  await submit(app)
  await app.sees('新东家')
  await app.seesNo('老东家')

  await app.tap('新增项目经验')
  await app.type('项目名称:', '结算平台')
  await app.type('所属角色:', '主程')
  // With no start chosen yet, a tap on the end asks for both, one after the other: the first
  // wheels set 2021-03, the second 2022-01.
  await row(app, '结束时间:').click()
  await turnTo(app, '2021年', '03月')
  await turnTo(app, '2022年', '01月')
  await app.type('请输入项目描述', '日结百万单')
  await submit(app)
  await app.sees('2021-03 至 2022-01')
  await app.sees('项目描述：日结百万单')

  await app.tap('2013-2016')
  await app.type('学校:', '南江大学')
  await app.type('专业:', '软件工程')
  await row(app, '时间段:').click()
  // The second wheel, for the end, stops at the current year.
  await expect(wheel(app, 1).locator('li').last()).toHaveText(String(thisYear))
  await turnTo(app, '2013', '2017')
  await submit(app)
  await app.hasSent('resume/edusave', { edu: [{ edu_date: '2013-2017', edu_thesis_content: '' }] })

  // The school is the first entry of the loop, so it is the deletion whose reply is lost; like the
  // others it must end on the resume with the entry gone.
  await app.loseReply('resume/edudel', { once: true })
  for (const entry of ['南江大学', '结算平台', '新东家', /UI设计师/]) {
    await app.tap(entry)
    await app.tap('删除')
    await app.sees('确认删除吗？')
    await app.tap('确定')
    await app.isOn(`${wizard}/onlinevitae`)
    await app.seesNo(entry)
  }
})

test('a changed entry goes back as it came, without the fields of a new one', async ({ app }) => {
  const entry = { id: '2', company_name: '老东家', industry_name: '', start_time: '2019-01', end_time: '2020-02', memo: '5-8K', achievement: '写接口', sort: '7' }
  await app.answer('resume/info', [{ id: '9', job: [entry] }])
  await app.answer('resume/jobsave', null)
  await app.open(`${wizard}/onlinevitae`, { member: true })
  await app.tap('老东家')
  await app.type('公司名称:', '新东家')
  await submit(app)
  // Everything but the name goes back untouched, even the empty industry_name and the sort of "7".
  // An extra field, such as a new entry would carry, fails the comparison.
  expect(app.sent('resume/jobsave').map(({ id, job }) => ({ id, job }))).toEqual([{ id: '9', job: [{ ...entry, company_name: '新东家' }] }])
})

test('who has no resume yet is led to the wizard, and her name to her basic data', async ({ app }) => {
  // An empty list is how the service says that there is no resume yet.
  await app.answer('resume/info', [])
  await app.open(`${wizard}/onlinevitae`, { member: true })
  await app.tap('新增工作经历')
  await app.isOn(`${wizard}/createvita`)
  await app.open('/pages/recruitment/jobhunt/list/index')
  // Waits for the loading to end, because the link has to lead to the wizard once it is known that
  // there is no resume.
  await app.quiet()
  await app.tap('添加期望职位')
  await app.isOn(`${wizard}/createvita`)
  await app.open('/pages/recruitment/jobhunt/user/index')
  await app.tap(/上传视频简历/)
  await app.isOn('/pages/recruitment/jobhunt/user/edit/basic')
  await row(app, '出生年月:').click()
  await expect(wheel(app).locator('.van-picker-column__item--selected')).toHaveText('1995年')
})

test('an editor whose resume did not come says so, and sends nothing', async ({ app }) => {
  // Refuses until mend() is called. While the resume is unknown, the editor must not offer 提交.
  const mend = await app.refuse('resume/info')
  await app.open('/pages/recruitment/jobhunt/user/edit/advantage', { member: true })
  await app.sees('服务繁忙')
  await app.seesNo('提交')
  mend()
  await app.tap('重新加载')
  await app.type('请输入内容', '能扛事')
  // Now the answer has come, but this member has no resume, so there is nothing to save the text
  // to and no request may go out.
  await isRefused(app, '提交', '请先创建在线简历')
  expect(app.sent('resume/save')).toEqual([])
})
