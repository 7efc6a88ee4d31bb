/** The agreements that members accept, as HTML of a believable length. */
import dayjs from 'dayjs'

interface Agreement {
  name: string
  intro: string
  /**
   * Paragraphs are HTML and go into the page unescaped, so markup such as `<strong>` works and a
   * stray `<` would not.
   */
  chapters: [title: string, ...paragraphs: string[]][]
}

/**
 * The keys are the names that `agreement` is asked for.
 */
const agreements: Record<string, Agreement> = {
  userregister: {
    name: 'Veldra 用户注册协议',
    intro: '欢迎您使用 Veldra。请您在注册前仔细阅读本协议，特别是以加粗形式提示的条款。您勾选同意并完成注册，即表示您已阅读、理解并接受本协议的全部内容。',
    chapters: [
      ['账号的注册与使用', '您应使用本人实名登记的手机号码注册，并通过短信验证码完成验证。一个手机号码只能注册一个账号，同一账号可以在个人版与企业版之间切换，ID 号保持不变。', '账号仅限您本人使用。<strong>请勿将短信验证码告诉他人</strong>，因您保管不善造成的损失由您自行承担。', '若您连续十二个月未登录，我们可以在提前三十日通知后收回账号；账号内的余额将按您预留的方式退还。'],
      ['平台服务', 'Veldra 为会员提供短视频、直播、企业联盟、商务社群、头条资讯、招聘、课程、法律与财税咨询等服务。部分服务由合作商户提供，您在使用前应阅读该服务的单独说明。', '我们会不断改进服务。对服务作出重大调整时，我们将提前在首页公告中说明。'],
      ['会员行为规范', '您发布的文字、图片、音频和视频应当真实、合法，并且您对其享有相应权利。', '您不得利用平台从事以下行为：', '<ol><li>发布虚假招商、虚假招聘或其他误导他人的信息；</li><li>侵犯他人的肖像权、名誉权、著作权或商业秘密；</li><li>以任何方式干扰平台正常运行，或批量注册账号；</li><li>违反法律法规的其他行为。</li></ol>'],
      ['协议的变更与终止', '我们修改本协议时会在生效前七日公示。若您不同意修改后的内容，可以停止使用并申请注销账号。', '您可以随时在“设置 - 注销账户”中申请注销。注销后，账号内的资料与权益将无法恢复。'],
    ],
  },
  userprivacy: {
    name: 'Veldra 隐私政策',
    intro: '我们深知个人信息对您的重要性。本政策向您说明我们收集哪些信息、为什么收集、如何保护，以及您如何管理自己的信息。',
    chapters: [
      ['我们收集的信息', '<strong>注册与登录：</strong>手机号码、短信验证码。若您选择绑定微信，我们会收到您的微信昵称、头像和账号标识。', '<strong>完善资料：</strong>头像、昵称、性别、所在地区。除昵称和性别外，其他内容您可以选择不填。', '<strong>设备信息：</strong>系统名称与版本、设备标识，用于保障账号安全和排查故障。', '<strong>企业认证与提现：</strong>姓名、身份证号码、银行卡号等，仅在您使用相应功能时收集。'],
      ['权限的使用', '相机与相册：用于拍摄或选择头像、发布图片和视频。位置：用于展示附近的商户与服务。麦克风：用于直播和录制声音。每项权限都会在使用时单独征求您的同意，您可以随时在系统设置中关闭。'],
      ['您的权利', '您可以在“会员中心”查看和修改个人资料，在“设置”中注销账号。注销后，我们将删除您的个人信息或作匿名化处理。', '若您未满十四周岁，请在监护人的陪同下阅读本政策，并在取得监护人同意后使用我们的服务。'],
    ],
  },
  company: {
    name: 'Veldra 企业入驻协议',
    intro: '本协议由入驻企业与 Veldra 平台共同订立。经办人提交资料，即视为已获得企业的有效授权。',
    chapters: [
      ['入驻条件', '企业应依法设立并有效存续，提交的营业执照、法定代表人身份信息和联系方式应当真实、完整。', '资料发生变更的，企业应在十个工作日内更新。'],
      ['审核', '平台将在一至三个工作日内完成审核，并以短信通知经办人。审核未通过的，企业可以补充资料后再次提交。'],
      ['费用与结算', '基础入驻免费。增值服务按下单时公示的价格收取，货款在消费者确认收货后的第七个自然日结算。'],
    ],
  },
}

/**
 * Worked out once, when the module loads: the first day of the month three months back. Loaded on
 * 20 May, it reads 1 February, so the agreements look recently updated whenever the sandbox runs.
 */
const updated = dayjs().subtract(3, 'month').startOf('month').format('YYYY 年 M 月 D 日')

/** Gives the registration agreement where none is named, as the service does. */
export function agreement(document = 'userregister') {
  const found = agreements[document]
  // A name without an agreement gives undefined, which the caller has to handle.
  if (!found) return
  // The numeral comes from a string of four, so the second chapter of `company` is headed “二、审核”.
  // A fifth chapter needs a longer string, or its heading would read "undefined". Lists stay
  // outside `<p>`, because HTML allows no list within a paragraph.
  const chapters = found.chapters.map(([title, ...paragraphs], at) =>
    `<h3>${'一二三四'[at]}、${title}</h3>${paragraphs.map(text => text.startsWith('<ol>') ? text : `<p>${text}</p>`).join('')}`)
  return { name: found.name, value: `<p>更新日期：${updated}</p><p>${found.intro}</p>${chapters.join('')}` }
}
