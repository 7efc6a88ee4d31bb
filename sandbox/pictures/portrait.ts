/** A friendly, abstract person. */
import { fade, type Luck, svg, tones } from './svg'

/**
 * Each pair is the face's colour and a darker one for neck and ears, which keeps the chin visible
 * against the neck.
 */
const skins = [['#f7d9c4', '#ecc3a8'], ['#f3cdb1', '#e5b592'], ['#fbe3d2', '#f0cdb6'], ['#e9bd9b', '#d8a57f']] as const
const hairs = ['#2c2a33', '#3d322e', '#4a3a32', '#23303a', '#5a4638']

/** Hair behind the head, and over the brow. */
const styles = [
  { // short, parted at the side
    over: 'M64 90C58 54 76 38 103 38c28 0 40 20 33 52-2-10-5-17-10-22-16 3-34 1-46-7-6 7-13 15-16 29z',
  },
  { // cropped
    over: 'M65 84c-4-30 12-45 35-45s39 15 35 45c-3-9-6-14-11-17-14-6-34-6-48 0-5 3-8 8-11 17z',
  },
  { // a bob
    behind: 'M100 36c-34 0-46 24-44 54 1 20-1 30-4 40 12 7 30 6 34 2h28c4 4 22 5 34-2-3-10-5-20-4-40 2-30-10-54-44-54z',
    over: 'M66 92c0-22 8-32 24-38 10 12 26 18 44 20v18c8-34-8-52-34-52S58 58 66 92z',
  },
  { // long
    behind: 'M100 36c-36 0-48 26-46 58 1 30-8 48-10 66 18 10 40 6 44 0h24c4 6 26 10 44 0-2-18-11-36-10-66 2-32-10-58-46-58z',
    over: 'M66 94c2-24 14-34 34-42 20 8 32 18 34 42 8-36-8-54-34-54S58 58 66 94z',
  },
  { // tied up
    behind: 'M100 14a17 17 0 1 0 .1 0z',
    over: 'M65 90c-6-34 12-52 35-52s41 18 35 52c-4-16-14-25-35-27-21 2-31 11-35 27z',
  },
  { // swept up
    over: 'M65 88c-7-22-2-36 12-42 4-10 26-16 42-8 16 4 22 24 16 50-3-10-6-16-10-20-14 2-32 0-44-8-6 6-12 14-16 28z',
  },
]

/**
 * All are called with a tone's main and deep colours; the last has no use for the second. Their
 * hems end at 202, just below the box of 200, so that no gap shows at the bottom.
 */
const clothes = [
  // a jacket over a shirt
  (colour: string, deep: string) => `<path d="M24 202c0-38 28-50 58-56h36c30 6 58 18 58 56z" fill="${colour}"/>
    <path d="M80 145l20 34 20-34z" fill="#fff"/><path d="M80 144l-10 16 22 42h8zM120 144l10 16-22 42h-8z" fill="${deep}" opacity=".35"/>`,
  // a round collar
  (colour: string, deep: string) => `<path d="M24 202c0-38 28-50 58-56h36c30 6 58 18 58 56z" fill="${colour}"/>
    <path d="M78 146c4 18 40 18 44 0" fill="none" stroke="${deep}" stroke-opacity=".35" stroke-width="5"/>`,
  // an open collar
  (colour: string) => `<path d="M24 202c0-38 28-50 58-56h36c30 6 58 18 58 56z" fill="${colour}"/>
    <path d="M82 142l-8 12 18 14 8-10 8 10 18-14-8-12-18 16z" fill="#fff" opacity=".85"/>`,
]

/** Head and shoulders in a box of 200 by 200, without a background. */
export function person(luck: Luck, looks = styles) {
  // The order of the draws is part of the result: moving one, or adding one in between, gives the
  // same seed another face. The clothes are drawn last, inside the text below.
  const [skin, shade] = luck.oneOf(skins)
  const hair = luck.oneOf(hairs)
  const { behind, over } = luck.oneOf(looks)
  const { main, deep } = luck.oneOf(Object.values(tones))
  const glasses = luck.between(0, 1) < 0.22
  // Painted from back to front: hair behind, clothes, neck, ears, face, hair over the brow, eyes,
  // mouth, glasses. Long hair thus falls behind the shoulders, and the neck covers the middle of
  // the collar. Styles without a back part skip the first step.
  return (behind ? `<path d="${behind}" fill="${hair}"/>` : '')
    + luck.oneOf(clothes)(main, deep)
    + `<path d="M86 112h28v32c0 16-28 16-28 0z" fill="${shade}"/>
      <ellipse cx="67" cy="93" rx="6" ry="8" fill="${shade}"/><ellipse cx="133" cy="93" rx="6" ry="8" fill="${shade}"/>
      <path d="M67 82c0-24 14-34 33-34s33 10 33 34c0 28-12 46-33 46S67 110 67 82z" fill="${skin}"/>
      <path d="${over}" fill="${hair}"/>
      <g fill="#3b3533"><circle cx="87" cy="92" r="2.6"/><circle cx="113" cy="92" r="2.6"/></g>
      <path d="M91 108q9 8 18 0" fill="none" stroke="#b5674f" stroke-width="2.6" stroke-linecap="round"/>`
      + (glasses
        ? `<g fill="#fff" fill-opacity=".25" stroke="#46505a" stroke-width="2"><circle cx="86" cy="92" r="10"/>
          <circle cx="114" cy="92" r="10"/><path d="M96 91q4-3 8 0"/></g>`
        : '')
}

/** The words may say "woman" or "man". */
export function portrait(luck: Luck, words = '') {
  const isWoman = words.startsWith('woman')
  // "woman" does not start with "man", so the two tests cannot both hold. A woman gets styles 2, 3
  // and 4, a man the remaining 0, 1 and 5, and other words leave all six. The numbers are places
  // in the list of styles, so a style inserted or moved there needs them changed here.
  const looks = isWoman || words.startsWith('man') ? styles.filter((_, at) => isWoman === [2, 3, 4].includes(at)) : styles

  // The background draws a tone of its own, which may be the same as that of the clothes. They
  // still differ, as this one uses the light and soft shades and the clothes the main one.
  const { light, soft } = luck.oneOf(Object.values(tones))
  return svg(200, 200, fade(light, soft, fill => `<path d="M0 0h200v200H0z" fill="${fill}"/>`) + person(luck, looks))
}
