/** The templates that a page can be made with. */
import { type Look, poster } from '../pictures'

/**
 * It extends `Look`, so a template can itself be handed to `poster` as the icon and tone.
 */
interface Template extends Look {
  /** Also the id of the goods that publishing buys. */
  id: number
  /**
   * The key by which a page names its template, so it has to match the `template_type` kept in
   * `Page`.
   */
  template_type: string
  title: string
  line: string
  isCompany: boolean
}

export const templates: Template[] = [
  { id: 1, template_type: 'default', title: '简约名片', line: '一页说清你是谁', isCompany: false, icon: 'contact-round', tone: 'teal' },
  { id: 2, template_type: 'template1', title: '行业专家', line: '让资历和案例替你说话', isCompany: false, icon: 'graduation-cap', tone: 'violet' },
  { id: 3, template_type: 'template2', title: '品牌官网', line: '把企业装进客户的手机', isCompany: true, icon: 'building', tone: 'blue' },
  { id: 4, template_type: 'template3', title: '建筑工程', line: '资质、业绩，一目了然', isCompany: true, icon: 'hard-hat', tone: 'amber' },
]

/**
 * A missing or unknown type gives undefined, which callers have to handle.
 */
export const templateOf = (type?: string) => templates.find(({ template_type }) => template_type === type)

/**
 * Computed once, when the module loads. `isCompany` only picks the templates and is dropped from
 * the result: the first category gets ids 1 and 2, the second 3 and 4.
 */
export const templateCategories = [
  { category_name: '个人IP', describe: '适合创始人、顾问和销售', isCompany: false },
  { category_name: '企业IP', describe: '适合品牌、门店和工程企业', isCompany: true },
].map(({ isCompany, ...category }) => ({
  ...category,
  data: templates.filter(one => one.isCompany === isCompany)
    .map(({ id, title, template_type }) => ({ id, title, template_type })),
}))

/**
 * The second picture borrows the template's tone but not its icon: `icon` has to come after the
 * spread, or the template's own would win.
 */
export const showcaseOf = (template: Template) => `<p><img src="${poster(template, template.title, template.line)}" alt=""></p>
<h3>页面上有什么</h3><ul><li>最多九张顶部轮播图</li><li>个人简介、公司介绍、资质荣誉和项目案例</li><li>图片和视频组成的品牌宣传</li><li>一间自己的商城</li></ul>
<p><img src="${poster({ ...template, icon: 'handshake' }, '交换IP', '对方同意后，才能看到联系方式')}" alt=""></p>
<h3>怎样发布</h3><p>填好带星号的资料，预览满意后提交即可。发布以后，每一次修改都会立即生效。</p>`

export const valueText = `<p><img src="${poster({ icon: 'gem', tone: 'teal' }, 'IP的价值', '让别人先认识你，再认识生意')}" alt=""></p>
<h3>一张随时更新的名片</h3><p>简介、案例、荣誉和产品放在同一个页面，发一个链接就能讲清楚。</p>
<h3>知道谁对你感兴趣</h3><p>谁来看过，什么时候来的，都记在最近访客里。</p>
<h3>联系方式由你做主</h3><p>只有你同意交换IP的商友，才能看到你的电话、邮箱和微信。</p>`
