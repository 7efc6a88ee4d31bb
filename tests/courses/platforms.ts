/** The three platforms, as a member meets them. */
const portal = (word: string, folder: string) => ({
  word,
  home: `/pages/${folder}/${folder}_index`,
  centre: `/pages/${folder}/${folder}_my`,
  profile: `/pages/${folder}/${folder}_setup`,
  editor: `/pages/${folder}/${folder}_coursefrom`,
  lecturer: `/pages/${folder}/${folder}_teamfrom`,
  orders: `/pages/college/user/order?platform=${word}`,
  menu: { study: '我的课程', join: '创建知识课堂', courses: '我的课堂' },
})

/**
 * All entries have the same keys, so a test can take any of them apart in the same way. `school`
 * spells out its routes because they don't follow the pattern in `portal`.
 */
export const platforms = [
  {
    word: 'school',
    home: '/pages/college/college',
    centre: '/pages/college/user/index',
    profile: '/pages/college/user/setup',
    editor: '/pages/college/user/coursepage_from',
    lecturer: '/pages/college/user/team_from',
    orders: '/pages/college/user/order',
    menu: { study: '学习', join: '课堂入驻', courses: '我的课程' },
    category: ['经营管理', '战略', '商业模式'],
    course: '一张画布讲清商业模式',
    group: '学院联盟',
  },
  { ...portal('legal', 'legalaffairs'), category: ['合同', '订立审查', '买卖合同'], course: '买卖合同的八个要点', group: '法务联盟' },
  { ...portal('finance', 'ZodevoDadarud'), category: ['财务管理', '报表', '三张报表'], course: '老板看懂三张报表', group: '金财联盟' },
]

/**
 * Three parts name a plugin call: `shop/goods/list` becomes `pluginsname=shop`,
 * `pluginscontrol=goods` and `pluginsaction=list`. With only two parts there is no `action`, and
 * the path is passed on as it is. `word` chooses the platform's own folder.
 */
export const pathOf = (word: string, path: string) => {
  const [plugin, control, action] = path.split('/')
  const asked = action ? `plugins/index&pluginsname=${plugin}&pluginscontrol=${control}&pluginsaction=${action}` : path
  return `shared/${word}/api.php?s=${asked}`
}
