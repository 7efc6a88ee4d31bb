/** Where one area opens a screen of another, or calls its service. */
import { type App, expect, test } from '../app'
import { cell, feed } from '../videos/feed'

const onTop = ({ page }: App) => page.locator('.screen:not(.covered)')
const sample = { member: '13800138000' }

test('an expired session leads from an area to the sign-in, and back to what it has interrupted', async ({ app, page }) => {
  test.slow()
  // The clock must be installed before the app opens, so that the app's timers run on it and
  // `fastForward` can move them.
  await page.clock.install()
  const areas: [from: string, word: string, tourl: string][] = [
    ['top/user/collect', 'top', 'top/user/index'],
    ['engineering/followlist', 'eng', 'engineering/my'],
    ['recruitment/jobhunt/user/index', 'boss', 'recruitment/index'],
    ['college/study', 'school', 'college/user/index'],
    ['legalaffairs/legalaffairs_study', 'finance', 'legalaffairs/legalaffairs_my'],
  ]
  // A sample member is asked for no personal data, and no other journey asks for this one's codes.
  const phone = '13900139009'
  /** Skips the time for which a message is shown, until the screen has changed. */
  const comesTo = (url: string) => expect.poll(async () => {
    await app.quiet()
    // Each poll moves the page's clock two seconds on, so a message that stays longer only takes
    // more polls.
    await page.clock.fastForward(2000)
    return app.route()
  }, { intervals: [50] }).toBe(url)

  for (const [from, word, tourl] of areas) {
    await test.step(from, async () => {
      // Each area starts from the expired token again, although the round before ended with a
      // valid sign-in.
      await app.open(`/pages/${from}`, { stored: { token: 'expired' } })
      await comesTo(`/pages/loginAndRegister/login?pagename=${word}&tourl=/pages/${tourl}`)
      await app.sendPhoneForm('立即登录', phone)
      // The sign-in address names `tourl`, yet the member must return to `from`: the first round
      // carries /pages/top/user/index and comes back to /pages/top/user/collect.
      await comesTo(`/pages/${from}`)
      await app.quiet()
      // The pattern covers both 立即登录 and 立刻登录, so neither a failed load nor a second request to
      // sign in may remain.
      await app.seesNo(/加载失败|立[即刻]登录/)
    })
  }
})

test('the links of the former web site open their screens, with the member\'s records', async ({ app, page }) => {
  const links: [linkurl: string, opens: string, shows: string][] = [
    ['/dsp/temlist?tid=1', 'KRvideo/videoHome/newYearVideoTemplate?tid=1', '新春大吉'],
    ['/dsp/my', 'KRvideo/my/my', 'Veldra号:10001'],
    ['/knowledge/my', 'knowledgeBase/my', '试用期最长可以约定多久'],
    ['/shop/advnew/my', 'advertising/advManagement', '广告状态'],
    ['/shop/brand/my', 'ip/ipAdmin', '企业官网'],
    ['/shop/brand/showlist', 'ip/ipHome', '礼遇商行'],
    ['/pages/zy/sign/records?pagetitle=明细', 'group/user/signIn/particulars?pagetitle=明细', '发布商机获赞'],
  ]
  const articles = '/pages/changce/article/list'
  // Each entry shows its own address as its text, so the steps below can tap it by that address.
  // `articles` is wrapped in an array to be taken apart like the rows of `links`.
  const data = [...links, [articles]].map(([linkurl]) => ({ text: linkurl, linkurl, is_login: 1 }))
  const diypage = { items: [{ id: 'listmenu', data }] }
  // Set before the app opens, as the menu is asked for on the way in. Only requests with
  // `r=diypage` after `krn_api` get this answer.
  await page.route(/krn_api.*r=diypage/, route => route.fulfill({ json: { error: 0, diypage } }))
  await app.open('/pages/memberCenter/memberCenter', { ...sample, stored: { openid: `o-${sample.member}` } })
  for (const [linkurl, opens, shows] of links) {
    await app.tap(linkurl)
    await app.isOn(`/pages/${opens}`)
    await app.sees(shows)
    // The next link is tapped on the menu, so each round has to return there. The articles come
    // last and need no way back.
    await app.back()
  }
  await app.tap(articles)
  await expect(page.frameLocator('iframe').getByRole('heading')).toHaveText('资讯')
  expect(app.sandboxFaults).toEqual([])
})

test('the advert that is tapped on a course platform\'s home is the one that the viewer plays', async ({ app }) => {
  const homes = { college: 'college/college', legal: 'legalaffairs/legalaffairs_index', finance: 'ZodevoDadarud/ZodevoDadarud_index' }
  for (const [pagetype, home] of Object.entries(homes)) {
    await app.open(`/pages/${home}`)
    // Counted from 0, this is the third advert, which the address below must carry as
    // `sweiperindex=2`.
    const advert = onTop(app).locator('.adverts > :not(img)').nth(2)
    // Read before the tap, which leaves the home. The viewer's poster is compared with it, since a
    // right index alone wouldn't prove that the same advert plays.
    const cover = await advert.locator('img').first().getAttribute('src')
    await advert.click()
    await app.isOn(`/components/advertisementpage?sweiperindex=2&pagetype=${pagetype}`)
    await expect(cell(app).locator('video')).toHaveAttribute('poster', cover!)
    await expect(cell(app).locator('video')).toHaveJSProperty('paused', false)
  }
})

test('a screen opens another area\'s, which shows the record that it was handed', async ({ app }) => {
  // The taps are made in order, each on what the one before has opened. In the second row the
  // screen opened gets 10400, not the 104 that the first one was opened with.
  const meetings: [from: string, taps: (string | RegExp)[], opens: string, shows: string][] = [
    ['legalaffairs/legalaffairs_enterprise?id=104', ['企业简介'], 'alliance/brief_introduction?id=104', '李晓岚'],
    ['ZodevoDadarud/ZodevoDadarud_enterprise?id=104', ['合作政策'], 'alliance/departmentinfo?id=10400', '石湾印象的城市伙伴'],
    ['top/user/wallet', ['每日签到'], 'group/user/signIn/index', '我的积分'],
    ['livebroadcast/my', ['店铺', /供应链/], 'KRvideo/my/supply?id=10001', '单丛'],
  ]
  for (const [from, taps, opens, shows] of meetings) {
    await app.open(`/pages/${from}`, sample)
    for (const text of taps) await app.tap(text)
    await app.isOn(`/pages/${opens}`)
    // Looked for on the top screen only: covered screens stay in the document and could hold the
    // same words.
    await expect(onTop(app)).toContainText(shows)
  }

  await app.open('/pages/AIbrain/messagesearch')
  await app.type('输入搜索关键词', '保修')
  await app.tap('搜索“保修”')
  await onTop(app).locator('mark').first().click()
  await app.isOn('/pages/quotientgroup/businessgroup_chat')
  // A message further up or down the chat would also count as visible. Only being in the viewport
  // shows that the chat has scrolled to the one found.
  await expect(onTop(app).getByText('保修多久？').last()).toBeInViewport()
})

test('a filmed headline is mirrored, and plays in the feed of short videos', async ({ app, page }) => {
  // The phone's last digits tell this headline from those of other runs: 13900139009 would give
  // 制茶手艺139009.
  const title = `制茶手艺${app.phone.slice(-6)}`
  await app.open('/pages/top/user/release', { member: true })
  await app.tap('项目分类')
  await page.locator('.van-picker-column__item', { hasText: '人物访谈' }).click()
  // The choice in one column changes what the next one offers, so confirming waits until the
  // picker has settled on 创始人.
  await expect(page.locator('.van-picker-column__item--selected', { hasText: '创始人' })).toBeVisible()
  await app.tap('确定')
  await app.type('标题', title)
  await app.type('添加正文', '三代人的手艺')
  await app.pick('封面选择')
  await expect(app.find('预览图片')).toBeVisible()
  await app.pick('上传视频', 'a.mp4')
  await expect(onTop(app).locator('video')).toBeVisible()
  await app.quiet()
  await app.tap('发布')
  await app.sees('同步发布到视频')
  await app.tap('确定')
  await app.sees('操作成功')

  await app.open(feed)
  await expect(cell(app)).toContainText(title)
  // `played` lists the stretches of time already played. It is empty until the video has run and
  // stays filled if it pauses later, so the poll can't miss a short start.
  await expect.poll(() => cell(app).locator('video').evaluate((video: HTMLVideoElement) => video.played.length)).toBeGreaterThan(0)
})
