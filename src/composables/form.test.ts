/*
 * Checks `keyboardFor` with labels that match a pattern, match none, or are missing.
 */
import { expect, test } from 'vitest'
import { keyboardFor } from './form'

test('a field brings up the keyboard for what its label asks for', () => {
  // '身份证号码' has 证 before 号码, not 人, so it isn't taken for a phone number.
  const labels = ['联系电话 :', '手机号', '邀约人号码', '联系邮箱', '产品价格', '注册资本', '排序', '身份证号码', '评价', undefined]
  expect(labels.map(keyboardFor))
    .toEqual(['tel', 'tel', 'tel', 'email', 'decimal', 'decimal', 'numeric', undefined, undefined, undefined])
})
