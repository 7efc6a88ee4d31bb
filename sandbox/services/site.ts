/** The product's web site, which the showcase shows and links to. */
import { service, WebPage } from '../service'

/**
 * A title's place is its article's id, counted from 1. The links add one and 'article' takes it
 * off again, so `id=2` shows the second title, and reordering changes what old links open.
 */
const titles = ['旧房翻新升温，装饰企业如何接住需求', '装配式装修走进更多住宅项目', '选购绿色建材，先看这几项指标', '房地产转向品质竞争，交付成为新考题']
const picture = (subject: string) => `<img src="/services/images/banner-${subject}.png" alt="">`
const links = titles.map((title, at) => `<p><a href="?s=article&id=${at + 1}" style="color:#0f7a7e">${title}</a></p>`)

export default service('site/index.html', {
  '': () => new WebPage('Veldra 资讯', picture('news') + links.join('')),
  'article': ({ data }) =>
    new WebPage(titles[Number(data.id) - 1] ?? '文章不存在', `${picture('engineering')}<p>真实的网站会在这个地址给出文章的全文。</p>`),
})
