import { type App, expect, test } from '../app'

const editor = '.ql-editor'

/** What the editor reported last. */
const written = (app: App) => app.page.locator('.gallery-written').textContent()

const open = (app: App, html = '') => app.open(`/gallery?section=editor&html=${encodeURIComponent(html)}`)

const write = async (app: App, text: string) => {
  await app.page.locator(editor).press('Control+End')
  await app.page.keyboard.type(text)
}

test('what the toolbar does is stored so that any page shows it', async ({ app }) => {
  await open(app, '<p>公司</p>')
  await app.page.locator(editor).press('Control+a')
  for (const tool of ['加粗', '居中对齐', '行高', '字间距', '段后距', '字号', '文字颜色', '背景颜色']) await app.tap(tool)
  await expect(app.page.getByLabel('文字颜色')).toHaveAttribute('aria-pressed', 'true')
  expect(await written(app)).toBe('<p style="text-align: center; line-height: 2; margin-bottom: 20px;">'
    + '<strong style="letter-spacing: 2em; font-size: 24px; color: rgb(0, 0, 255); background-color: rgb(0, 255, 0);">公司</strong></p>')

  await app.tap('加粗')
  await app.tap('行高')
  await app.tap('撤销')
  await app.tap('清除格式')
  expect(await written(app)).toBe('<p>公司</p>')
})

test('lists, dividers, dates and pictures go in at the cursor', async ({ app }) => {
  await open(app)
  await expect(app.page.locator(editor)).toHaveAttribute('data-placeholder', '开始输入...')
  await write(app, '一')
  await app.tap('有序列表')
  await write(app, '\n二')
  await app.tap('增加缩进')
  await write(app, '\n三')
  await app.tap('减少缩进')
  await app.tap('待办列表')
  expect(await written(app)).toBe('<ol><li>一</li><ol><li>二</li></ol></ol><ul><li data-list="unchecked">三</li></ul>')

  await app.tap('待办列表')
  await app.tap('分割线')
  await app.tap('插入日期')
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('插入图片')
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  await expect.poll(() => written(app))
    .toMatch(/<p>三<\/p><hr><p>\d{4}\/\d\d?\/\d\d?<img src="blob:[^"]+" alt="图像"><\/p>$/)
})

test('clearing asks first and leaves the empty text', async ({ app }) => {
  await open(app, '<p>公司</p>')
  await app.tap('清空')
  await app.tap('取消')
  await expect(app.page.locator(editor)).toHaveText('公司')
  await app.tap('清空')
  await app.tap('确定')
  await expect(app.page.locator(editor)).toHaveText('')
  expect(await written(app)).toBe('')
})

test('what comes out, put in again, comes out the same', async ({ app }) => {
  const html = [
    '<h1 style="text-align: right;">标题</h1><p>a&nbsp; b&nbsp;</p><p><br></p><hr><blockquote>引用</blockquote>',
    '<ol><li>一</li><ul><li style="text-align: center;">甲</li><ol><li>子</li></ol></ul><li>二</li></ol>',
    '<ul><li data-list="checked">已办</li><li data-list="unchecked">待办</li></ul>',
    '<p style="direction: rtl; padding-left: 4em;">H<sub>2</sub>O x<sup>2</sup> ',
    '<a href="https://example.com/?a=1&amp;b=2" rel="noopener noreferrer" target="_blank">链接</a></p>',
    '<p><img src="https://example.com/a.png" alt="图像" width="120"></p>',
  ].join('')
  await open(app, html)
  await write(app, '!')
  await app.page.keyboard.press('Backspace')
  expect(await written(app)).toBe(html)
})

test('nothing that runs gets into the editor, and earlier editors are understood', async ({ app }) => {
  await open(app, '<p class="ql-align-center ql-indent-1">旧<img src=x onerror="document.title=1"></p><script>document.title=1</script>')
  await write(app, '!')
  expect(await written(app)).toBe('<p style="text-align: center; padding-left: 2em;">旧<img src="x">!</p>')
})

test('the line being written stays in sight above the keyboard', async ({ app }) => {
  await open(app, '<p>行</p>'.repeat(40))
  await write(app, '末行')
  await app.page.setViewportSize({ width: 390, height: 420 })
  await expect(app.page.locator(editor).getByText('末行')).toBeInViewport({ ratio: 1 })
})
