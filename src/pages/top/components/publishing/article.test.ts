/*
 * Checks two pure helpers of the publishing form: which error a mixed choice of files gives, and
 * how an article is reshaped for the short videos.
 */
import { expect, test } from 'vitest'
import type { ArticleForm } from '@/api/top'
import { blankArticle, choiceFault } from './article'
import { asPost } from './mirror'

// Two pictures beside two held make four, over the limit of three. The third case breaks both
// video rules, and the number of videos is reported first.
test.each([
  [['image/png'], 2, undefined],
  [['image/png', 'image/jpeg'], 2, '最多只能上传3张图片'],
  [['image/png', 'video/mp4', 'video/mp4'], 0, '最多只能上传1个视频'],
  [['video/mp4'], 1, '不能同时选择视频和图片'],
])('%j chosen beside %i of three pictures', (types, held, fault) => {
  expect(choiceFault(types.map(type => ({ type })), held, 3)).toBe(fault)
})

/**
 * A place without an address is passed on whole, where otherwise its address would be sent.
 */
const unnamed = { name: '当前位置', address: '', latitude: 23, longitude: 113 }

test.each<[Partial<ArticleForm>, object]>([
  [{ type: 'text', images: ['A', 'B'] }, { dsp_type: 1, image: 'C,A,B', location: '' }],
  [{ type: 'text', location: unnamed }, { image: 'C', location: unnamed }],
  [{ type: 'video', video: ['V'], is_private: 1 }, { dsp_type: 0, image: 'C', video: 'V', is_privacy: 1 }],
])('%j is mirrored', (article, post) => {
  // `toMatchObject` compares only the fields that a case names; the cover comes first among the
  // pictures.
  expect(asPost({ ...blankArticle, cover: 'C', ...article })).toMatchObject(post)
})
