/*
 * Draws the pictures around chat groups and members: share codes and cards, category tiles, line
 * icons and small page ornaments. Codes and cards both hand the numbers in their name to
 * subjectOf, which settles the link, and code turns that link into squares. A card also prints the
 * name, note and hint that come with the link.
 */
import { accountOf, chat, nameOf } from '../../data/bizgroup'
import { groupCategories } from '../../data/bizgroup/categories'
import { invitationRoute, joinRoute, webLink } from '../../data/bizgroup/menus'
import { memberById } from '../../data/members'
import { escapeHtml } from '../../service'
import { glyph } from '../glyphs'
import { centred, type Drawings, line, mark, modules, pill, text, wash } from '../parts'
import { brand, svg, tones } from '../svg'

/** The name of a code or card ends with who shares it, and then with the group where it is a group's. */
function subjectOf(words: string) {
  // Numbers are read in order: chat-code-12-7 gives sharer 12 and group 7, chat-card-12 the sharer
  // alone. A name without digits would make match return null and throw, so the patterns in the
  // table ask for one.
  const [sharer = 0, groupId] = words.match(/\d+/g)!.map(Number)
  if (groupId) {
    const name = chat().groups.find(({ id }) => id === groupId)?.name
    return { name, note: '群聊邀请', hint: '扫一扫，加入群聊', target: joinRoute(groupId, sharer) }
  }
  // An unknown member leaves name and note undefined, which card turns into empty text; the link
  // is made all the same.
  const member = memberById(sharer)
  const account = member && accountOf(member)
  return { name: member && nameOf(member), note: account && `商微号：${account}`, hint: '扫一扫，加我为好友', target: invitationRoute(sharer) }
}

function code(words: string, x: number, y: number, width: number) {
  // The squares come in units of one module, so a code of 40 modules at width 440 is scaled by 11.
  const { size, squares } = modules(webLink(subjectOf(words).target))
  return `<g transform="translate(${x} ${y}) scale(${width / size})">${squares}</g>`
}

function card(words: string) {
  const { name = '', note = '', hint } = subjectOf(words)
  // A name longer than ten characters shrinks to stay within 340: 17 characters give size 20. An
  // empty name divides to Infinity, and the minimum is then 34.
  return svg(600, 820, wash(600, 820, '#1fa6aa', '#7fd0cf') + '<rect x="36" y="36" width="528" height="748" rx="28" fill="#fff"/>'
    + mark(80, 80, 88) + text(190, 118, Math.min(34, 340 / name.length), '#1d2226', escapeHtml(name))
    + text(190, 158, 22, '#6b7278', escapeHtml(note), '') + code(words, 80, 216, 440)
    + text(300, 730, 24, '#6b7278', hint, 'text-anchor="middle"'))
}

const types = [['orbit', tones.teal], ['handshake', tones.amber], ['coffee', tones.violet]] as const

function groupType(words: string) {
  // Tiles repeat after three: chat-type-5 gives (5 - 1) % 3 = 1, the handshake and the second
  // category.
  const at = (Number(words.at(-1)) - 1) % types.length
  const [icon, { soft, deep }] = types[at]!
  return svg(220, 132, `<path d="M0 0h220v132H0z" fill="${soft}"/>${glyph(icon, 110, 46, 46, deep, 2)}`
    + text(110, 108, 26, deep, groupCategories[at]!.name, centred))
}

const head = () => svg(750, 360, wash(750, 360, '#178a8f', '#2bb9bb', 20)
  + '<g fill="#fff" opacity=".08"><circle cx="660" cy="40" r="190"/><circle cx="70" cy="330" r="150"/></g>')

export default [
  [/\/chat-code-\d/, words => svg(400, 400, `<path d="M0 0h400v400H0z" fill="#fff"/>${code(words, 16, 16, 368)}`)],
  [/\/chat-card-\d/, card],
  [/\/chat-type-[1-9]\./, groupType],
  [/\/chat-line-/, words => line(words.replace('chat-line-', ''))],
  [/\/chat-gender-/, words => words.endsWith('1') ? line('venus', tones.rose.main, 2.5) : line('mars', tones.blue.main, 2.5)],
  [/quotientgroup\/home-head\./, head],
  [/quotientgroup\/divider\./, () => svg(44, 2, '<path d="M0 0h44v2H0z" fill="#e3e6e8"/>')],
  [/quotientgroup\/join\./, () => pill(128, 60, 27, brand.deep, '#fff', '加入')],
] satisfies Drawings
