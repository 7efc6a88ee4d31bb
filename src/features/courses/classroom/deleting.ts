/**
 * Holds the title and text that ask before a deletion.
 */
export const deletionQuestion = { title: '提示信息', text: '确定要删除吗？' }
