/*
 * Follows collections of works from making to deletion, including drafts, late answers and failed
 * loads. `openCollection` prepares a stored collection of three works for the tests about editing,
 * and `drag` sorts its cells with real touch or mouse input. Sorting is stored at once as long as
 * all works shown are stored ones; adding and removing wait for the save. Several tests therefore
 * look at what was sent as well as at the order of the cells.
 */
import { type App, expect, test } from '../app'
import { tapTwice } from '../taps'
import { centre, publishWorks, video } from './own-works'

const cells = (app: App) => app.page.locator('.basic-drag > li')
const add = (app: App, title: string) =>
  app.page.getByRole('dialog').locator('.picture-row', { hasText: title }).getByRole('button').click()

/** Presses one cell until it is taken up, and lets go over another. */
async function drag(app: App, by: 'finger' | 'mouse', from: number, to: number) {
  const { mouse } = app.page
  const touch = await app.page.context().newCDPSession(app.page)
  // Without a `y` the list of points is empty, as the protocol demands for touchEnd. The x of 150
  // is the same for finger and mouse, so drags run straight up or down.
  const finger = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 150, y }] : [] })
  // A trial click does everything but the click: it scrolls to the cell and waits until it stands
  // still, so the positions measured next can be relied on.
  await cells(app).nth(from).click({ trial: true })
  // Both heights are taken before the drag, because the cells change places during it. The 45
  // pixels lead from a cell's top edge into the cell.
  const [start, end] = await Promise.all([from, to].map(async at => (await cells(app).nth(at).boundingBox())!.y + 45))

  await (by === 'finger' ? finger('touchStart', start) : mouse.move(150, start!).then(() => mouse.down()))
  // Moving has to wait until the cell is taken up, which the class shows. An earlier move would
  // not be a drag of this cell.
  await expect(cells(app).nth(from)).toHaveClass(/chosen/)
  const title = await cells(app).nth(from).locator('.one-line').first().innerText()
  for (let step = 1; step <= 10; step++) {
    // Ten even steps give the list moves to react to: from 100 to 300 the pointer passes 120, 140
    // and so on.
    const y = start! + (end! - start!) * step / 10
    await (by === 'finger' ? finger('touchMove', y) : mouse.move(150, y))
  }
  await expect(cells(app).nth(to)).toContainText(title)
  // Lets go only when the floating copy has come within 25 pixels of the goal, so that the drop
  // doesn't overtake the movement.
  await expect.poll(async () => Math.abs((await app.page.locator('.sortable-fallback').boundingBox())!.y + 45 - end!)).toBeLessThan(25)
  await (by === 'finger' ? finger('touchEnd') : mouse.up())
}

async function openCollection(app: App) {
  const ids = await publishWorks(app, '采青', '晒青', '炭焙', '装箱')
  // The fourth work, 装箱, is published but left out, so that a test can add it later.
  await app.call(video('collectioncreate'), { title: '做茶', video_id: ids.slice(0, 3).join() })
  await app.open(centre('myCollection'), { member: true })
  await app.tap('做茶')
  await expect(cells(app)).toHaveCount(3)
  return ids
}

test('a collection is made, sorted by finger and by mouse, and deleted', async ({ app }) => {
  const title = '茶&点 100%'
  await publishWorks(app, '采青', '晒青', '炭焙')
  await app.open(centre('myCollection'), { member: true })
  await app.tap('创建合集')
  await app.tap('点击添加作品')
  // 采青 is added a second time at the end, and the count of three below shows that it is neither
  // doubled nor taken out.
  for (const work of ['采青', '晒青', '炭焙', '采青']) await add(app, work)
  await app.tap('关闭')
  await app.sees('合集内作品（3）')
  await app.tap('创建')
  await app.sees('标题不能为空')
  await app.type('请输入合集的标题', title)
  await app.tap('创建')
  await app.isOn(centre('myCollection'))

  await app.tap(title)
  await expect(app.page.getByRole('textbox')).toHaveValue(title)
  await app.tap('晒青')
  await drag(app, 'finger', 0, 2)
  await expect(cells(app)).toHaveText([/^1晒青/, /^2炭焙/, /^3采青/])
  await drag(app, 'mouse', 1, 0)
  await expect(cells(app)).toHaveText([/^1炭焙/, /^2晒青/, /^3采青/])
  await app.quiet()
  const sorts = app.sent('video/collectionupdatesort').map(({ data }) => JSON.parse(String(data)) as { sort: number }[])
  // Entries stand in the new order and carry the number each work had at first: 晒青, 炭焙, 采青 give 2,
  // 3, 1, and after the second drag 炭焙, 晒青, 采青 give 3, 2, 1.
  expect(sorts).toMatchObject([[{ sort: 2 }, { sort: 3 }, { sort: 1 }], [{ sort: 3 }, { sort: 2 }, { sort: 1 }]])

  // Cancelling doesn't undo the sorting, since each drag was stored when it ended. The reopened
  // form shows the last order.
  await app.tap('取消')
  await app.isOn(centre('myCollection'))
  await app.tap(title)
  await expect(cells(app)).toHaveText([/炭焙/, /晒青/, /采青/])
  await app.tap('取消')
  await app.isOn(centre('myCollection'))
  await app.tap('从合集中删除')
  await app.tap('确定')
  await app.sees('删除成功')
  await app.seesNo(title)
})

test('a work just added fixes the order, and changes count only with the save', async ({ app }) => {
  await openCollection(app)
  // The second tap falls where the next row has moved up. Only 采青 may go, so 晒青 has to be still
  // there afterwards.
  await tapTwice(cells(app).getByRole('button'))
  await app.tap('继续添加')
  await add(app, '装箱')
  await app.tap('关闭')
  // Held long enough to take a cell up, yet nothing may be sorted or sent while an added work is
  // unsaved.
  await cells(app).first().click({ delay: 600 })
  await expect(cells(app)).toHaveText([/晒青/, /炭焙/, /装箱/])
  expect([...app.sent('video/collectionupdatesort'), ...app.sent('video/collectioncreate')]).toEqual([])

  await app.tap('保存')
  await app.isOn(centre('myCollection'))
  await app.tap('做茶')
  await expect(cells(app)).toHaveText([/晒青/, /炭焙/, /装箱/])
})

test('a collection left half edited is offered again, sorted and seen meanwhile', async ({ app }) => {
  const ids = await openCollection(app)
  await app.type('请输入合集的标题', '凤凰山的做茶手艺，从采青到装箱')
  await drag(app, 'finger', 0, 2)
  await tapTwice(cells(app).getByRole('button'))
  await app.quiet()
  await app.back()
  await app.call(video('readlog'), { vid: ids[2] })
  await app.tap('做茶')
  await app.tap('继续填写')
  // The drag gives 晒青, 炭焙, 采青, and the double tap removes only the first of them, which leaves
  // these two in the draft.
  await expect(cells(app)).toHaveText([/炭焙/, /采青/])
  await expect(app.page.getByRole('textbox')).toHaveValue('凤凰山的做茶手艺，从采青到装箱')
})

test('a collection that is stored after the member has left its form stands in her list', async ({ app }) => {
  await app.open(centre('myCollection'), { member: true })
  await app.tap('创建合集')
  await app.type('请输入合集的标题', '春茶')
  // Holding the answer lets the member leave while the collection is still being stored. The list
  // must then take it in without being opened again.
  const release = await app.hold('video/collectioncreate')
  await app.tap('创建')
  await expect(app.find('处理中')).toBeVisible()
  await app.back()
  await app.isOn(centre('myCollection'))
  await app.quiet()
  release()
  await app.sees('春茶')
  await app.isOn(centre('myCollection'))
})

test('a collection whose works did not come can\'t be saved without them', async ({ app }) => {
  // Only the first load fails. Saving is not offered until the works are there, as it would store
  // the collection without them.
  await app.drop('video/collectiondetail', { once: true })
  await app.open(centre('collectionDetail?id=1&title=旅程'), { member: '13800138000' })
  await app.sees('加载失败')
  await app.seesNo('保存')
  await app.tap('重新加载')
  await app.sees('合集内作品（4）')
})

test('a new video leads to the publishing page only once it is stored', async ({ app }) => {
  await app.open(centre('createCollection'), { member: true })
  await app.answer('ueditor/index', { url: '' }, { once: true })
  await app.pick('相机拍摄作品', 'clip.mp4')
  await app.sees('上传失败')
  await app.isOn(centre('createCollection'))
  await app.pick('本地相册选择', 'clip.mp4')
  // The address must carry both the stored video and its cover, each already an http address.
  await expect.poll(app.route).toMatch(/components_android\/uploadfile\?url=http.+&fpicurl=http/)
})
