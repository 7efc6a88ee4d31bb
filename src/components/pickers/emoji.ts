/** Each emoji is one code point. */
const faces = [
  ...'😀😃😄😁😆😅😂🤣😊😇🙂🙃😉😌😍🥰😘😙😋😝😜🧐🤓😎🤩🥳😏😒😞😔😟😕🙁😣😖😫😩🥺😢😭',
  ...'😤😠😡🤬😳🥵🥶😱😨😰😥😓🤗🤔🤭🤫😬🙄😲😴🤤😪😵🤐🤢🤮🤧😷🤒🤕🤑🤠😈👿👹👺🤡💩👻💀',
]
const creatures = [...'👽👾🤖🎃😺😸😹😻😼😽🙀😿😾🤲👐']
const hands = [...'🙌👏🤝👍👎👊✊🤞✌🤟👌💪🙏']

/** The 109 of the live rooms and the courses. */
export const usualEmoji = [...faces, ...creatures, '☠', ...hands]

/** The business chat's 120. */
export const chatEmoji = [...faces, '☠', ...creatures, ...hands, ...'💄💋🦷👅👂👀👶👧🧒👒💍']
