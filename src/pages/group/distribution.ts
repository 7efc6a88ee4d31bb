/** How the lists of the distribution screens come. */
export const pageSize = 20
export const paging = { ends: 'pages', endToast: '没有更多了...' } as const
