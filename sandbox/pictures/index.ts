/** Draws a picture for any address, the same one each time. The words in the address say what it shows. */
import { decode } from '../../src/platform/screens/address'
import { backdrop, banner, button, emblem, iconTile, tabIcon } from './graphics'
import { named } from './named'
import { portrait } from './portrait'
import { cover, landscape, stillLife } from './scenes'
import { luckOf } from './svg'

export async function picture(path: string) {
  const address = decode(path)
  // Keeps the file's name without folder and ending, in lower case as the patterns expect: a path
  // ending in "/Icon-Live.png" gives "icon-live". The luck hangs on this alone, not on the folder.
  const words = address.replace(/^.*\//, '').replace(/\.\w+$/, '').toLowerCase()
  const luck = luckOf(words)
  const own = await named(address, words)
  if (own) return own
  // "icon-live" splits into "icon" and "live"; the extra 1 skips the hyphen. A name that starts
  // with no letter has an empty kind and reaches the last line.
  const [kind = ''] = /^[a-z]+/.exec(words) ?? []
  const rest = words.slice(kind.length + 1)
  switch (kind) {
    case 'icon': return iconTile(luck, rest)
    case 'tab': return tabIcon(rest)
    case 'button': return button(rest)
    case 'avatar': return portrait(luck, rest)
    case 'banner': return banner(luck, words)
    case 'cover': return cover(luck)
    case 'goods': return stillLife(luck, rest)
    case 'logo': return emblem(luck)
    case 'background': return backdrop(luck)
  }
  // landscape takes no words and ignores the second argument.
  return (words.includes('goods') ? stillLife : luck.oneOf([landscape, stillLife]))(luck, words)
}
