/*
 * Pairs headline routes with sample query strings; `satisfies` checks them against `Samples` while
 * keeping the exact keys in the type.
 */
import type { Samples } from '../samples'

export default {
  'pages/top/info': 'cateid=1',
  'pages/top/news': 'cateid=2',
  'pages/top/interview': 'cateid=3',
  'pages/top/journal': 'cateid=4',
  'pages/top/knowledge': 'cateid=5',
  'pages/top/search': 'title=店',
  'pages/top/detail': 'id=101',
  'pages/top/videoDetail': 'id=301',
  'pages/top/fileDetail': 'id=501',
  'pages/top/webview': 'url=https://files.example.com/plan.docx',
} satisfies Samples
