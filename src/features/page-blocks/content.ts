import { base64Codec } from '@/platform/base64'

/** The HTML of a rich-text block. The page editor stores it as Base64, with pictures that wait for a script. */
export function htmlOf(content: string) {
  return fromBase64(content)?.replaceAll('data-lazy', 'src').replaceAll('<img', '<img width=100%') ?? content
}

/** Nothing for a text that only looks like Base64, as any word of four letters does. */
const fromBase64 = (text: string) =>
  text.length % 4 || !/^[a-z\d+/]*={0,2}$/i.test(text) ? undefined : base64Codec.decode(text)
