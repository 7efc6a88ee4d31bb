/** The pages that the service starts with: sample members, each behind a company of the alliance's sample. */
import dayjs from 'dayjs'
import type { Company } from '../alliance/company'
import { sampleCompanies } from '../alliance/samples'
import { tradeById } from '../alliance/trades'
import { type Member, memberById } from '../members'
import { logo, type Look, poster } from '../pictures'
import { type Belongings, blankSections, type Exchange, type Page } from './page'

/** Their ids count from 501, their companies' from 101. */
const rows: [owner: number, template_type: string, tone: Look['tone']][] = [
  [10001, 'default', 'green'],
  [10002, 'template2', 'blue'],
  [10004, 'template1', 'violet'],
  [10005, 'default', 'clay'],
  [10008, 'template1', 'sky'],
  [10009, 'template2', 'coral'],
  [10010, 'template3', 'slate'],
  [10011, 'template2', 'teal'],
  [10012, 'template1', 'amber'],
  [10013, 'default', 'rose'],
  [10014, 'template2', 'violet'],
  [10015, 'template3', 'amber'],
]

const daysAgo = (days: number) => dayjs().subtract(days, 'day')
/**
 * Sections hold text only, so the list with its one picture is stored as JSON. For number 101 the
 * url ends in qrcode-101.png.
 */
const codes = (codename: string, number: number) => JSON.stringify([{ url: `sandbox://images/qrcode-${number}.png`, codename }])

/**
 * Builds one published page by mixing three sources: the row gives template and tone, the member
 * gives the person's details, and the company gives the texts about the business. The id also
 * seeds the variety: it sets the years in the trade (501 % 9 + 8 = 14) and where the visitors
 * begin.
 */
function filled(id: number, [, template_type, tone]: typeof rows[number], member: Member, company: Company): Page {
  const { page, motto } = company
  // Only the company's first category counts. It must have one, and the trade must be known, since
  // the name and icon are read from it below.
  const trade = tradeById(company.category[0]!.category_id)!
  const shows = (icon: string, headline: string, line: string) => poster({ icon, tone }, headline, line)
  // These two template types are the ones that `templates` marks as not for companies. They put
  // the member's name and avatar at the head of the page; with the others, such as 10002's
  // template2, the company's name and logo stand there.
  const isPersonal = ['default', 'template1'].includes(template_type)
  const banners = [shows(trade.icon, member.nickname, motto), shows('award', `专注${trade.name}`, page.name)]
  // The owner is left out, so nobody appears among the visitors of her own page. Eleven members
  // remain of the twelve rows, and the steps of 7 taken below reach all eleven before one comes
  // again. For page 501 the first index is 501 % 11 = 6, the next 13 % 11 = 2.
  const others = rows.map(([owner]) => owner).filter(other => other !== member.id)
  // The blank sections are spread first so that every field exists and the lines after them win.
  // `other`, `service_wx_qrcode` and `service_share_qrcode` are not set here and stay empty. Visit
  // number `at` lies at + 1 days back, which keeps the list newest first with one visit a day.
  return {
    id,
    owner: member.id,
    template_type,
    isPublished: true,
    sections: {
      ...blankSections(),
      name: isPersonal ? member.nickname : page.name,
      company_name: page.name,
      logo: isPersonal ? member.avatar : page.logo,
      banner: JSON.stringify(banners.map(url => ({ url }))),
      contacts_tel: member.phone,
      contacts_mail: page.contacts_mail,
      address: member.city + page.address,
      info: `<p>${motto}。</p><p>我是${member.nickname}，在${trade.name}这一行做了${id % 9 + 8}年，欢迎各位商友交换IP，常来常往。</p>`,
      introduction: page.describe,
      qualifications: page.qualifications,
      project_case: page.project_case,
      operate: `<p>每周三晚八点开播，聊聊${trade.name}这一行的门道。</p>`,
      service_weixin_qrcode: codes('微信二维码', member.id),
      service_line_qrcode: codes('企业二维码', company.id),
    },
    news: ([['calendar-heart', '商友开放日圆满结束'], ['award', '获评年度优秀伙伴']] as const).map(([icon, title], at) => ({
      image: logo({ icon, tone }),
      title: page.name + title,
      news_time: daysAgo(6 + at * 23).format('YYYY-MM-DD'),
    })),
    // The first page's visitors fill more than a page of their list.
    visits: Array.from({ length: id === 501 ? 26 : 9 }, (_, at) => ({
      member: others[(id + at * 7) % others.length]!,
      time: daysAgo(at + 1).format(`YYYY-MM-DD ${10 + at % 9}:${15 + at}:00`),
    })),
    followers: [502, 503, 505, 506].includes(id) ? [10001] : [],
  }
}

/**
 * Fits a company's slides and goods to the shape of `Belongings`: `name` becomes `title`, and the
 * type becomes text, as `Slide` wants it. The first four goods go into shop category 1, the rest
 * into 0. The entries are spread into new objects, so the added fields do not show up on the
 * company's own.
 */
const belongingsOf = ({ slides, goods }: Company): Belongings => ({
  slides: slides.map(({ name, type, ...slide }) => ({ ...slide, title: name, type: String(type), is_top: false })),
  goods: goods.map((one, at) => ({ ...one, shop_category_id: at < 4 ? 1 : 0, is_enable: 1 })),
})

export function samples() {
  const companies = sampleCompanies()
  const pages: Page[] = []
  const belongings: Record<number, Belongings> = {}
  for (const [at, row] of rows.entries()) {
    // A row's place ties the three together: the third row, member 10004, gets company 103 and
    // page 503. Inserting a row in the middle would therefore shift the ids after it, and with
    // them the followers and the long visitor list, which are chosen by page id.
    const [member, company] = [memberById(row[0]), companies.find(({ id }) => id === 101 + at)!]
    // A sample member may have closed the account by now.
    if (!member) continue
    // The id comes from the row's place and not from the length of `pages`, so a skipped member
    // leaves a gap and the later pages keep their ids.
    pages.push(filled(501 + at, row, member, company))
    belongings[member.id] = belongingsOf(company)
  }
  // One exchange is agreed and one is not, so both states are there from the start.
  const exchanges: Exchange[] = [
    { from: 10002, to: 10001, isAgreed: true },
    { from: 10008, to: 10005, isAgreed: false },
  ]
  return { pages, belongings, exchanges }
}
