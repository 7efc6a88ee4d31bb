/*
 * Tests the rich text editor on a gallery page that takes its starting HTML from the address,
 * shows it rendered in .html-view and prints what the editor last reported. A typical test opens a
 * text, types or pastes something so that the editor has to report, and compares the printed HTML
 * exactly. Two promises run through them: what the editor can express comes out as plain tags and
 * inline styles, and what it can't is held whole in a kept-piece element and comes out unchanged.
 * The helpers open, write, paste and written carry this cycle, in that order.
 */
import { type App, expect, test } from '../app'

const editor = '.ql-editor'

/** What the editor reported last. */
const written = (app: App) => app.page.locator('.gallery-written').textContent()

/**
 * Encoded, because an ampersand or a hash sign in the HTML would otherwise cut the query short.
 */
const open = (app: App, html = '') => app.open(`/gallery?section=editor&html=${encodeURIComponent(html)}`)

/**
 * Adds text at the very end. An empty text just focuses the editor and puts the cursor there, and
 * a line break in the text is typed as Enter.
 */
const write = async (app: App, text: string) => {
  await app.page.locator(editor).press('Control+End')
  await app.page.keyboard.type(text)
}

/**
 * Dispatches a paste event with one kind of data, so a test decides exactly what the clipboard
 * holds. The browser inserts nothing by itself for an event made by a script: what arrives has
 * come through the editor's own handler, which can cancel the event because it is cancelable.
 */
const paste = (app: App, text: string, type = 'text/html') => app.page.locator(editor).evaluate((area, [type, text]) => {
  const clipboardData = new DataTransfer()
  clipboardData.setData(type!, text!)
  area.dispatchEvent(new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true }))
}, [type, text])

test('what the toolbar does is stored so that any page shows it', async ({ app }) => {
  await open(app, '<p>公司</p>')
  await app.page.locator(editor).press('Control+a')
  for (const tool of ['加粗', '居中对齐', '行高', '字间距', '段后距', '字号', '文字颜色', '背景颜色']) await app.tap(tool)
  await expect(app.page.getByLabel('文字颜色')).toHaveAttribute('aria-pressed', 'true')
  // Formats of the line sit on the paragraph and those of the letters on the strong tag, all as
  // inline styles, so a page needs no style sheet of the editor's.
  expect(await written(app)).toBe('<p style="text-align: center; line-height: 2; margin-bottom: 20px;">'
    + '<strong style="letter-spacing: 2em; font-size: 24px; color: rgb(0, 0, 255); background-color: rgb(0, 255, 0);">公司</strong></p>')

  await app.tap('加粗')
  await app.tap('行高')
  await app.tap('撤销')
  // Takes off the formats of line and letters together, including what the undo has just brought
  // back.
  await app.tap('清除格式')
  expect(await written(app)).toBe('<p>公司</p>')
})

test('a format is lit from the tap on, before anything is written with it', async ({ app }) => {
  await open(app, '<p>公司</p>')
  // Places the cursor after the text without typing.
  await write(app, '')
  const bold = app.page.getByLabel('加粗')
  await app.tap('加粗')
  await expect(bold).toHaveAttribute('aria-pressed', 'true')
  await app.page.keyboard.type('茶')
  // With nothing selected, clearing drops the format waiting for the next letter and leaves what
  // is written: 茶 stays bold, 社 comes out plain.
  await app.tap('清除格式')
  await expect(bold).toHaveAttribute('aria-pressed', 'false')
  await app.page.keyboard.type('社')
  expect(await written(app)).toBe('<p>公司<strong>茶</strong>社</p>')
})

test('lists, dividers, dates and pictures go in at the cursor', async ({ app }) => {
  await open(app)
  await expect(app.page.locator(editor)).toHaveAttribute('data-placeholder', '开始输入...')
  await write(app, '一')
  await app.tap('有序列表')
  // Enter continues the list, so each new line is an item before its indent is changed.
  await write(app, '\n二')
  await app.tap('增加缩进')
  await write(app, '\n三')
  await app.tap('减少缩进')
  await app.tap('待办列表')
  // A deeper list stands beside the item above it, not inside it. Items of a to-do list are marked
  // by data-list, as HTML has no tag for them.
  expect(await written(app)).toBe('<ol><li>一</li><ol><li>二</li></ol></ol><ul><li data-list="unchecked">三</li></ul>')

  // A second tap on the same list tool turns the item back into a paragraph, which is why 三 is
  // expected in one below.
  await app.tap('待办列表')
  await app.tap('分割线')
  await app.tap('插入日期')
  // The wait must begin before the tap, or the event could pass unnoticed.
  const chooser = app.page.waitForEvent('filechooser')
  await app.tap('插入图片')
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('picture') })
  // Month and day have no leading zero. The picture arrives after the chooser closes, so the text
  // is polled.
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
  // An emptied editor reports an empty string, not an empty paragraph, so a check for missing text
  // works on it.
  expect(await written(app)).toBe('')
})

test('what comes out, put in again, comes out the same', async ({ app }) => {
  // Already written the way the editor writes, so any difference is a change it made. Runs of
  // spaces need the no-break ones, as a page would collapse them: two spaces become one of each
  // kind, and a space at the end of a line is a no-break one.
  const html = [
    '<h1 style="text-align: right;">标题</h1><p>a&nbsp; b&nbsp;</p><p><br></p><hr><blockquote>引用</blockquote>',
    '<ol><li>一</li><ul><li style="text-align: center;">甲</li><ol><li>子</li></ol></ul><li>二</li></ol>',
    '<ul><li data-list="checked">已办</li><li data-list="unchecked">待办</li></ul>',
    '<p style="direction: rtl; padding-left: 4em;">H<sub>2</sub>O x<sup>2</sup> ',
    '<a href="https://example.com/?a=1&amp;b=2" rel="noopener noreferrer" target="_blank">链接</a></p>',
    '<p><img src="https://example.com/a.png" alt="图像" width="120"></p>',
  ].join('')
  await open(app, html)
  // Typing a mark and deleting it makes the editor write the whole text out again, with its
  // content unchanged.
  await write(app, '!')
  await app.page.keyboard.press('Backspace')
  expect(await written(app)).toBe(html)
})

test('what can\'t be edited comes out as it went in, or as text if the member wants that', async ({ app }) => {
  const table = '<table border="1"><tbody><tr><td colspan="2">甲  乙</td></tr></tbody></table>'
  const video = '<p style="text-align: center"><video src="https://example.com/a.mp4" controls=""></video></p>'
  const box = '<div style="background: #ffe; padding: 10px"><p class="ql-align-center">色</p><p>块</p></div>'
  // The white background of the one paragraph is dropped, while the table, the video and the
  // coloured box can't be expressed and are kept whole.
  await open(app, `<p>前</p>${table}${video}<p style="background-color: white">白</p>${box}`)
  // The cursor can't go inside a kept piece, so what is typed at the end starts a paragraph behind
  // it.
  await write(app, '后')
  const rest = `<p>前</p>${table}${video}<p>白</p>`
  expect(await written(app)).toBe(`${rest}${box}<p>后</p>`)

  const piece = app.page.locator('kept-piece', { hasText: '色' })
  // A click on a kept piece asks what to do with it; cancelling leaves it as it is.
  await piece.click()
  await app.tap('取消')
  await piece.click()
  await app.tap('转为文字')
  // Turned into text, the box loses its background and padding, but the centring that its class
  // stood for survives as a style.
  await expect.poll(() => written(app)).toBe(`${rest}<p style="text-align: center;">色</p><p>块</p><p>后</p>`)
  // The conversion is a single step, so one undo restores the box to the letter.
  await app.tap('撤销')
  expect(await written(app)).toBe(`${rest}${box}<p>后</p>`)
})

test('a letter typed elsewhere takes nothing from a text', async ({ app }) => {
  const table = '<table><tbody><tr><td>1</td></tr></tbody></table>'
  /** What goes in, and what comes out where the editor says it in other words. */
  const cases: [html: string, written?: string][] = [
    ['<p>　　全角 <strong>粗</strong>\u2003</p>'],
    ['<p><img src="https://example.com/a.png" style="width: 100%" title="图"></p>'],
    ['<p><font color="red" size="5">红</font></p>', '<p><span style="font-size: x-large; color: red;">红</span></p>'],
    ['<p><span style="background:yellow">黄</span></p>', '<p><span style="background-color: yellow;">黄</span></p>'],
    ['<p><del>删</del><small>小</small></p>', '<p><s>删</s><span style="font-size: smaller;">小</span></p>'],
    ['<center>中</center>', '<p style="text-align: center; margin-bottom: 0px; margin-top: 0px;">中</p>'],
    ['<p style="text-indent:2em">首<b>行</b></p>', '<p style="text-indent: 2em;">首<strong>行</strong></p>'],
    ['<p style="margin: 0; font-weight: 600; white-space: normal">网页</p>', '<p style="margin-bottom: 0px; margin-top: 0px;"><strong>网页</strong></p>'],
    ['<p style="color: red">致电<a href="tel:1">前台</a></p>', '<p><span style="color: red;">致电</span><a href="tel:1" rel="noopener noreferrer" target="_blank">前台</a></p>'],
    ['<ol style="list-style-type: decimal"><li>一<ul style="list-style-type: circle"><li>点</li></ul></li></ol>', '<ol><li>一</li><ul><li>点</li></ul></ol>'],
    ['<p style="white-space: pre-wrap">两  格\t后\n下</p>', '<p style="margin-bottom: 0px;">两&nbsp; 格\u2003后</p><p style="margin-top: 0px;">下</p>'],
    ['<ul><li><p style="margin: 0">项</p></li></ul>', '<ul><li style="margin-bottom: 0px; margin-top: 0px;">项</li></ul>'],
    ['甲<strike>乙</strike><small>丙</small>丁', '<p style="margin-bottom: 0px; margin-top: 0px;">甲<s>乙</s><span style="font-size: smaller;">丙</span>丁</p>'],
    // Nothing in the editor says the same: these stay whole.
    ['<ul style="list-style-type:none"><li>无点</li></ul>'],
    ['<ul><li>一项<br>两行</li></ul>'],
    ['<div style="height:20px;background:red"></div>'],
    ['<p><span style="display:inline-block;background:#f00">标签</span>后</p>'],
    ['<p style="font-size:28rpx">尺寸</p>'],
    ['<p>用 <code>npm</code></p>'],
    ['<b>粗<span style="font-weight:normal">细</span></b>'],
    ['<ol start="3" type="a"><li>三</li></ol>'],
    [`<ul><li>点${table}</li><li>二</li></ul>`],
    ['<figure><img src="https://example.com/a.png"><figcaption>说明</figcaption></figure>'],
    ['<p>看<iframe class="ql-video" src="https://example.com/v" allowfullscreen="true"></iframe></p>'],
    ['<embed src="https://example.com/v.swf">'],
    ['<svg width="10" height="10"><circle r="5"></circle></svg>'],
    // Of a whole that surrounds the text, only the blocks that need it.
    [`<div style="color:red"><div><p>一</p>${table}</div></div>`, `<p><span style="color: red;">一</span></p><div style="color:red">${table}</div>`],
  ]
  // All cases share one document, each closed by a heading that serves as the separator. Being a
  // block of its own, it also ends whatever a case leaves open, such as loose text.
  await open(app, cases.map(([html]) => `${html}<h1>下</h1>`).join(''))
  await write(app, '!')
  // The typed mark ends up in the last heading, hence the optional sign in the pattern. Nothing
  // follows that heading, so the split yields one empty part more than there are cases.
  const parts = (await written(app))!.split(/<h1>下!?<\/h1>/)
  // A case without a second entry must come out exactly as it went in.
  expect(parts).toEqual([...cases.map(([html, out = html]) => out), ''])
  // Thirteen cases stay whole, and the last adds the table in its coloured box. A higher number
  // would mean that something editable has been locked away, which comparing the text alone can't
  // show.
  await expect(app.page.locator('kept-piece')).toHaveCount(14)
  // Embedded content is in the HTML that comes out, as compared above, but is not brought to life
  // inside the editor.
  await expect(app.page.locator('kept-piece :is(iframe, embed, svg)')).toHaveCount(0)
})

test('lines stay as far apart as they were, whatever parts them', async ({ app }) => {
  await open(app, [
    '<p style="text-indent: 2em">首行<br>次行<br><br>隔行</p><p></p><p>段落</p>散行<br>又一行<div>区块</div>\n<div>区块下<br></div>',
    '<div style="margin: 20px 0"><p>留白</p><p><span style="color: red">红<br>红下</span></p></div>',
    '<h1>标题<br>副标题</h1><ul><li><p>一项</p></li><li>二项<br></li></ul><div>末行</div>',
  ].join(''))
  // Lists each visible text with its distance from the corner of the view, in whole pixels.
  // Distances rather than positions on the screen keep scrolling out of the comparison.
  const places = () => app.page.locator('.html-view').evaluate(view => {
    // The filter accepts a text (1) or skips it (3) when it is nothing but white space, such as
    // the line break between two blocks.
    const texts = document.createTreeWalker(view, NodeFilter.SHOW_TEXT, text => text.nodeValue!.trim() ? 1 : 3)
    const start = view.getBoundingClientRect()
    const seen: string[] = []
    while (texts.nextNode()) {
      const range = document.createRange()
      range.selectNodeContents(texts.currentNode)
      const { left, top } = range.getBoundingClientRect()
      seen.push(`${texts.currentNode.nodeValue} ${Math.round(left - start.left)} ${Math.round(top - start.top)}`)
    }
    return seen
  })
  // Taken before anything is typed, when the view still shows the HTML as it was given.
  const before = await places()
  expect(before).toHaveLength(16)
  await write(app, '!')
  await expect(app.page.locator('.html-view')).toContainText('末行!')
  // Pieces kept whole would stay in place trivially; the comparison means something because every
  // line was converted.
  await expect(app.page.locator('kept-piece')).toHaveCount(0)
  // Just the last text may differ, by the mark typed into it; its own position must be the same
  // too.
  expect(await places()).toEqual([...before.slice(0, -1), before.at(-1)!.replace('末行', '末行!')])

  await app.page.keyboard.type('\n新')
  // The last line was a div, which has no margins, so it became a paragraph with margins of zero,
  // and the line that Enter adds takes them over.
  expect(await written(app)).toMatch(/<p style="margin-bottom: 0px; margin-top: 0px;">新<\/p>$/)
})

test('a list right behind another keeps numbers of its own, until the member joins them', async ({ app, page }) => {
  const lists = '<ol><li>一</li><li>二</li></ol><ol><li>又一</li></ol>'
  await open(app, lists)
  await write(app, '!')
  // The two lists must not merge although nothing stands between them, or 又一 would be numbered 3
  // instead of 1.
  expect(await written(app)).toBe(lists.replace('又一', '又一!'))
  await page.keyboard.press('Home')
  // From the start of the item, repeated Backspace first undoes what parts it from the list above
  // and in the end joins its text to 二.
  for (let step = 0; step < 3; step++) await page.keyboard.press('Backspace')
  await expect.poll(() => written(app)).toBe('<ol><li>一</li><li>二又一!</li></ol>')
  // Step by step, undo has to pass through the exact original, with the typed mark gone as well.
  // If it never did, the loop would run until the test times out.
  while (await written(app) !== lists) await app.tap('撤销')
})

test('items have the same numbers in the editor as on the page', async ({ app, page }) => {
  const deep = '<ol><li>甲</li><ul><li>点</li></ul><li>乙</li><ol><li>深</li></ol></ol>'
  await open(app, `<ol><li>一</li>${deep}<li>二</li></ol><ul><li>点</li></ul><ol><li>又一</li>${deep}</ol>`)
  // One outer item, four from the nested sample, one more outer, the bullet, another outer and the
  // four again make twelve.
  await expect(page.locator('.ql-editor li')).toHaveCount(12)
  // The numbers are drawn by the browser and are not in the document's text, but the accessibility
  // tree has them: as list markers for the page, and as static text for the editor.
  const { nodes } = await (await page.context().newCDPSession(page)).send('Accessibility.getFullAXTree')
  const numbers = (role: string) => nodes.filter(node => node.role?.value === role)
    .flatMap(({ name }) => /^\w{1,3}(?=(?:\. )?$)/.exec(String(name?.value)) ?? []).sort()
  // Twelve items less three bullets. The fixed count keeps two empty lists from passing as equal.
  expect(numbers('ListMarker')).toHaveLength(9)
  expect(numbers('StaticText')).toEqual(numbers('ListMarker'))
})

test('a pasted word stays in its line', async ({ app }) => {
  await open(app, '<p>公司</p>')
  await app.page.locator(editor).press('Control+Home')
  await paste(app, '<script>document.title = 1</script><b>茶</b>')
  // The script is dropped without leaving a line break, and the bold word joins the paragraph at
  // the cursor.
  await expect.poll(() => written(app)).toBe('<p><strong>茶</strong>公司</p>')
})

test('a line that others are pasted behind stays as it was', async ({ app }) => {
  for (const [copied, left] of [
    ['<h1>题</h1><p>文</p>', '<ul><li>项</li></ul><h1>题</h1><ul><li>文</li></ul>'],
    ['<p>上</p><p>中</p><h1>下</h1>', '<ul><li>项上</li></ul><p>中</p><h1>下</h1>'],
  ] as const) {
    await open(app, '<ul><li>项</li></ul>')
    await write(app, '')
    await paste(app, copied)
    // A plain first line runs on in the item, as 项上 shows, while a heading starts a line of its
    // own and leaves the item alone. At the other end, a plain last line becomes an item like the
    // one pasted into, and a heading stays a heading.
    await expect.poll(() => written(app)).toBe(left)
    // The whole paste is one step to undo, however many lines it brought.
    await app.tap('撤销')
    expect(await written(app)).toBe('<ul><li>项</li></ul>')
  }
})

/** What other programs put on the clipboard, with what the text then holds. */
const copies: [from: string, copied: string, left: string][] = [
  [
    'a word processor',
    `<html xmlns:o="urn:schemas-microsoft-com:office:office" xmlns:w="urn:schemas-microsoft-com:office:word">
      <head><style><!-- p.MsoNormal {margin:0cm;font-size:10.5pt;} @list l0:level1 {mso-level-number-format:decimal;} --></style></head>
      <body lang=ZH-CN style='tab-interval:21.0pt'><!--StartFragment-->
      <p class=MsoNormal>我们在<b>广州</b><span lang=EN-US><o:p></o:p></span></p>
      <p class=MsoNormal style='background:#1F3864'><span style='color:white;mso-themecolor:background1'>栏</span></p>
      <p class=MsoNormal style='margin-left:22.0pt;text-indent:-22.0pt;mso-list:l0 level1 lfo1'><![if !supportLists]><span
      style='mso-list:Ignore'>1.&nbsp;</span><![endif]>项<o:p></o:p></p>
      <p class=MsoNormal>图<img width=267 src="file:///C:/Temp/clip_image002.png"><br>
      下</p><!--EndFragment--></body></html>`,
    '<p>我们在<strong>广州</strong></p><p style="background:#1F3864"><span style="color:white">栏</span></p><ol><li>项</li></ol><p style="margin-bottom: 0px;">图</p><p>下</p>',
  ],
  [
    'a spreadsheet',
    `<html xmlns:x="urn:schemas-microsoft-com:office:excel"><head><style><!-- td {color:black;}
      .xl65 {color:white; background:#4472C4; mso-pattern:black none;} --></style></head><body>
      <table width=72><!--StartFragment--><tr><td class=xl65>价</td><td align=right>12.50</td></tr><!--EndFragment--></table></body></html>`,
    '<table width="72"><tbody><tr><td style="color: white; background: rgb(68, 114, 196)">价</td><td align="right">12.50</td></tr></tbody></table>',
  ],
  [
    'a dark page',
    `<meta charset='utf-8'><div style="padding: 0px 20px; color: rgb(221, 221, 221); letter-spacing: normal">
      <p style="text-align: start; white-space: pre-wrap">白\n<span style="color: red">红</span></p>
      <table><tbody><tr><th style="background: black">表</th><td>格</td></tr></tbody></table></div>`,
    '<p style="margin-bottom: 0px;">白</p><p style="margin-top: 0px;"><span style="color: red;">红</span></p>'
    + '<table><tbody><tr><th style="background: black; color: rgb(221, 221, 221)">表</th><td>格</td></tr></tbody></table>',
  ],
  [
    'an article',
    `<section style="padding: 0px 8px; background-color: rgb(255, 255, 255)"><p style="padding: 0px 8px">文</p>
      <section style="background: rgb(33, 120, 80); padding: 4px"><p style="color: #fff">题</p></section>
      <p><img src="blob:https://example.com/1"><img data-src="https://example.com/a.png" src="data:image/svg+xml,%3Csvg/%3E"></p></section>`,
    `<p>文</p><section style="background: rgb(33, 120, 80); padding: 4px"><p style="color: #fff">题</p></section>
      <p><img src="https://example.com/a.png"></p>`.replace(/\n +/, ''),
  ],
  [
    'a team\'s document',
    `<div data-page-id="1"><p>甲</p><ol start="1"><li data-list="number">一</li></ol>
      <ol start="2"><li data-list="number">二</li></ol></div><span data-record="{}"></span>`,
    '<p>甲</p><ol><li>一</li><li>二</li></ol>',
  ],
]

// Each copy has its own trap. Typed list numbers marked as ignorable must become a real list, and
// colours from a style sheet must move into the cells, as the sheet isn't pasted along. The pale
// text colour of a dark page must go, or it would be unreadable on white, yet the cell with a
// black background has to receive it. Numbered lists split into one per item must become one list
// again.
for (const [from, copied, left] of copies) {
  test(`what is pasted from ${from} keeps its look, and opens again as it was`, async ({ app }) => {
    await open(app)
    await paste(app, copied)
    await expect.poll(() => written(app)).toBe(left)
    // A file or blob address means nothing outside the program it was copied from, so such
    // pictures are left out and the member is told.
    if (/src="(file|blob):/.test(copied)) await app.sees('有图片不能一起粘贴，请单独插入')
    await open(app, left)
    await write(app, '!')
    // The mark stands at the end of the last line, or in a paragraph of its own if the text ends
    // with a kept piece. The pattern removes either: the paragraph begins before its mark, so it
    // is matched first where it exists.
    expect((await written(app))!.replace(/!|<p>!<\/p>/, '')).toBe(left)
  })
}

test('a table of this app\'s own pages is pasted whole', async ({ app, page }) => {
  await open(app, '<p>前</p><table><tbody><tr><td>甲</td><td>乙</td></tr></tbody></table>')
  // Selects the rendered page, not the editor, so the copy below carries what the browser itself
  // puts on the clipboard.
  await page.locator('.html-view').evaluate(view => getSelection()!.selectAllChildren(view))
  await page.keyboard.press('Control+c')
  await page.locator(editor).press('Control+End')
  await page.keyboard.press('Control+v')
  // The original table and the pasted one, each a piece of its own rather than cells broken into
  // lines.
  await expect(page.locator('kept-piece table')).toHaveCount(2)
  await expect(page.locator('.html-view table')).toHaveCount(2)
})

test('a table that tells no width of its own is as wide on the page as in the editor', async ({ app, page }) => {
  const cell = '<td style="overflow: hidden; background: navy; color: white">128.00</td>'
  await open(app)
  // The width of zero comes with the copied table, and its real size is told by the columns alone:
  // 60 and 100.
  await paste(app, `<table border="1" style="table-layout: fixed; width: 0px"><colgroup><col width="60"><col width="100"></colgroup>
    <tbody><tr>${cell}${cell}</tr></tbody></table>`)
  const size = async (place: string) => {
    const { width, height } = (await page.locator(`${place} table`).boundingBox())!
    return [Math.round(width), Math.round(height)]
  }
  await expect.poll(() => size('.html-view')).toEqual(await size('kept-piece'))
  // About 160 is expected from the two columns. Being equal isn't enough, since both tables could
  // have collapsed alike.
  expect((await size('.html-view'))[0]).toBeGreaterThan(150)
  expect((await size('.html-view'))[1]).toBeLessThan(45)
})

test('a tab is as wide on the page as in the editor', async ({ app }) => {
  await open(app)
  await paste(app, '甲\t乙', 'text/plain')
  await app.page.keyboard.press('Tab')
  await app.page.keyboard.type('丙')
  // HTML collapses a tab to a space, so both the pasted and the typed one are stored as an em
  // space. The Tab key also has to write here instead of moving the focus away.
  expect(await written(app)).toBe('<p>甲\u2003乙\u2003丙</p>')
})

test('only what is selected loses its formats', async ({ app }) => {
  await open(app, '<p style="text-align: center;"><strong>公司</strong></p><p style="line-height: 2;">茶</p>')
  await app.page.locator(editor).press('Control+Home')
  await app.page.keyboard.press('ArrowRight')
  // The cursor stands between 公 and 司, so this selects 司 alone.
  await app.page.keyboard.press('Shift+ArrowRight')
  await app.tap('清除格式')
  // The centring belongs to the whole line, of which just a part is selected, so it stays.
  expect(await written(app)).toBe('<p style="text-align: center;"><strong>公</strong>司</p><p style="line-height: 2;">茶</p>')
  // Extends the same selection to the end of the text: 司 and all of 茶. The second line is covered
  // completely and loses its line height; the first, still covered in part, stays centred.
  await app.page.keyboard.press('Control+Shift+End')
  await app.tap('清除格式')
  expect(await written(app)).toBe('<p style="text-align: center;"><strong>公</strong>司</p><p>茶</p>')
})

test('text can be written above and below what is kept, and loses its formats alone', async ({ app }) => {
  const rest = '<table><tbody><tr><td>1</td></tr></tbody></table><hr><p><img src="https://example.com/a.png" width="20"></p><hr>'
  await open(app, rest)
  // The text begins with a table, so there is no line yet for the cursor; writing must create one
  // above it.
  await app.page.locator(editor).press('Control+Home')
  await app.tap('加粗')
  await app.tap('插入日期')
  await app.page.keyboard.type('上')
  // The format tapped at the empty spot applies to the inserted date as well as to the typed
  // letter.
  expect(await written(app)).toMatch(/^<p><strong>[\d/]+上<\/strong><\/p><table>/)
  await write(app, '下')
  await app.page.locator(editor).press('Control+a')
  await app.tap('清除格式')
  // The date varies, so it is cut out before comparing. Clearing everything takes the bold off but
  // not the table's structure or the picture's width.
  expect((await written(app))!.replace(/[\d/]+上/, '上')).toBe(`<p>上</p>${rest}<p>下</p>`)
})

test('a word that is still being composed gets the format that is tapped meanwhile', async ({ app }) => {
  await open(app, '<p>公司</p>')
  await write(app, '')
  const keyboard = await app.page.context().newCDPSession(app.page)
  // Starts a composition as an input method does, through the browser's debugging protocol, since
  // ordinary key presses would finish each letter at once.
  await keyboard.send('Input.imeSetComposition', { text: 'ni', selectionStart: 2, selectionEnd: 2 })
  await app.tap('加粗')
  await expect(app.page.getByLabel('加粗')).toHaveAttribute('aria-pressed', 'true')
  // Confirms the word, replacing the letters "ni". The format tapped in between must reach the
  // final word and go on to the next letter.
  await keyboard.send('Input.insertText', { text: '你' })
  await expect.poll(() => written(app)).toBe('<p>公司<strong>你</strong></p>')
  await app.page.keyboard.type('好')
  expect(await written(app)).toBe('<p>公司<strong>你好</strong></p>')
})

test('nothing that runs gets into the editor, and earlier editors are understood', async ({ app }) => {
  await open(app, '<p class="ql-align-center ql-indent-1">旧<img src=x onerror="document.title=1"></p><script>document.title=1</script>')
  await write(app, '!')
  // The handler on the picture and the script are gone, while the old classes for centring and one
  // level of indent have become styles.
  expect(await written(app)).toBe('<p style="text-align: center; padding-left: 2em;">旧<img src="x">!</p>')
})

test('where the editor itself doesn\'t come, it can be asked for again', async ({ app, page }) => {
  // The editor's engine is fetched as a script of its own, so that one request can fail while the
  // page around it works.
  const engine = /editor\/engine/
  await page.route(engine, route => route.abort())
  await open(app, '<p>公司</p>')
  await app.sees('加载失败')
  await page.unroute(engine)
  await app.tap('重新加载')
  // The text given at the start must have outlived the failed attempt.
  await expect(page.locator(editor)).toHaveText('公司')
})

test('above the keyboard, one row of tools leaves the line being written in sight', async ({ app }) => {
  // Forty lines are more than the screen holds, so the last is visible just if the editor scrolls
  // to it.
  await open(app, '<p>行</p>'.repeat(40))
  await write(app, '末行')
  // Lowering the window to 300 imitates the space that an open keyboard leaves.
  await app.page.setViewportSize({ width: 390, height: 300 })
  await expect.poll(async () => (await app.page.getByRole('toolbar').boundingBox())!.height).toBeLessThan(50)
  await expect(app.page.locator(editor).getByText('末行')).toBeInViewport({ ratio: 1 })
  // The tool must still be reachable in the single row, and tapping it must not lose the cursor:
  // just the last line changes direction.
  await app.tap('从右到左')
  expect(await written(app)).toMatch(/<p style="direction: rtl;">行末行<\/p>$/)
})
