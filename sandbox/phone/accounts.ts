/** The WeChat accounts on the sandbox's phone. An authorisation code reads "wx-" and the account's `openid`. */
export const wechatAccounts = [
  { openid: 'o-linzhixia', unionid: 'u-linzhixia', nickname: '林知夏', headimgurl: 'sandbox://images/avatar-wechat-1.png' },
  { openid: 'o-zhouyuan', unionid: 'u-zhouyuan', nickname: '周远', headimgurl: 'sandbox://images/avatar-wechat-2.png' },
  { openid: 'o-jiahe', unionid: 'u-jiahe', nickname: '嘉禾茶业', headimgurl: 'sandbox://images/avatar-wechat-3.png' },
]
