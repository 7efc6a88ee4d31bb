/*
 * Pairs page paths with the query, or the options, that a check opens them with, and lets the
 * compiler hold the whole object to the Samples type.
 */
import type { Samples } from '../samples'

/**
 * Base64 may hold +, / and =, which a query would misread, so the text is escaped after btoa.
 */
const order = `data=${encodeURIComponent(btoa('[{"goods_id":1,"stock":1,"spec":[]}]'))}`

/**
 * The folder stands twice in the path: 'legalaffairs' gives pages/legalaffairs/legalaffairs_union.
 * The word reaches only the Richtext query.
 */
const portal = (folder: string, word: string) => ({
  [`pages/${folder}/${folder}_union`]: 'pagetype=union&category_id=1',
  [`pages/${folder}/${folder}_Detalls`]: 'id=1',
  [`pages/${folder}/${folder}_order`]: order,
  [`pages/${folder}/${folder}_courselist`]: 'id=5',
  [`pages/${folder}/${folder}_coursefrom`]: 'id=1',
  [`pages/${folder}/${folder}_teamfrom`]: 'id=1',
  [`pages/${folder}/${folder}_evaluatefrom`]: 'order_id=3',
  [`pages/${folder}/${folder}_enterprise`]: 'id=123',
  [`pages/${folder}/Richtext`]: `moduletype=${word}&id=110`,
})

export default {
  'pages/college/collegecategory': 'id=1&title=经营管理',
  'pages/college/collegeDetails': 'id=1',
  'pages/college/collegeList': 'id=5',
  'pages/college/payment/confirm_order': order,
  'pages/college/payment/pay': { onlyBars: true },
  'pages/college/user/coursepage_from': 'id=1',
  'pages/college/user/team_from': 'id=1',
  'pages/college/user/notice_from': 'id=1',
  'pages/college/user/evaluate_from': 'order_id=3',
  ...portal('legalaffairs', 'legal'),
  ...portal('ZodevoDadarud', 'finance'),
} satisfies Samples
