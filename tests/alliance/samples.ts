/*
 * Gives sample queries for screens of the alliance, and for the text editor a value that storage
 * holds beforehand. `satisfies` checks the map against `Samples` and still keeps its literal type.
 */
import type { Samples } from '../samples'

/**
 * Goes into storage as JSON that is then percent-encoded, so a reader has to decode it before
 * parsing.
 */
const section = { title: '企业简介', list: [{ field: 'describe', type: 'editor', title: '企业简介', value: '<p>岭南茶商</p>' }] }

export default {
  'pages/alliance/index': 'func=2&funcs=21&title=信息技术',
  'pages/alliance/threeLevel': 'func=12',
  'pages/alliance/companyCategory': 'func=2&title=科技名录',
  'pages/alliance/category_search': 'id=1&category_name=餐饮食品',
  'pages/alliance/user/company/edit/text': { stored: { settledobj: encodeURIComponent(JSON.stringify(section)) } },
  'pages/alliance/user/company/slideredit': 'id=10101',
  'pages/alliance/supply': 'id=101',
  'pages/alliance/supply-store': 'id=101',
  'pages/alliance/detail': 'id=101',
  'pages/alliance/companyDetails': 'id=101',
  'pages/alliance/companyinfo': 'id=101',
  'pages/alliance/brief_introduction': 'id=101',
  'pages/alliance/departmentinfo': 'id=10100',
  'pages/alliance/history': 'id=101',
  'pages/alliance/showcode': 'id=101',
  'pages/alliance/unionlist': 'id=101',
} satisfies Samples
