/** Tabs that part a member's articles by their `type`. */
export const kindTabs: [type: string, name: string][] = [['', '全部'], ['text', '文章'], ['video', '视频']]
