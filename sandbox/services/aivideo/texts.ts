/** What the studio's editors have written. */
import { presenterCover, presenterVideo } from './samples'

/**
 * Sent as a whole by `digitai/voiceclonegettxt`; a text added here needs no other change.
 */
export const readAloud = [
  '清晨的阳光洒进窗台，我泡上一杯热茶，开始整理今天要做的事。把每一件小事做好，日子就会越来越顺。',
  '一家好店，靠的不只是好产品，还有对每位客人的用心。您的一句满意，就是我们最大的动力。',
  '山不在高，有仙则名；水不在深，有龙则灵。请用平时说话的语气，自然地读完这段文字。',
]

/**
 * Each section has both keys: `item` holds named groups and `list` holds lists of lines, one level
 * deeper than it may seem. A section without groups keeps an empty `item`, so the shape stays the
 * same throughout.
 */
export const shootingGuide = {
  title: '训练视频拍摄指南',
  title_content: '拍一段一到三分钟的口播视频，就能训练出你的数字人。沙盒不会真的训练，只给出示例形象。',
  video_img: 'sandbox://images/banner-aivideo.png',
  detail: [
    {
      title: '拍摄前的准备',
      item: [
        { name: '环境', list: ['选择安静、光线均匀的室内', '背景整洁，没有人走动'] },
        { name: '设备', list: ['手机固定在支架上，与眼睛同高', '分辨率不低于 1080P'] },
      ],
      list: [['先试拍十秒，确认画面和声音都清楚']],
    },
    { title: '拍摄时', item: [], list: [['说话前嘴巴闭合一秒', '正对镜头，手不要挡住脸', '说错了不用停，接着说就好']] },
    { title: '拍摄后', item: [], list: [['不要剪辑，不要加滤镜和字幕', '直接上传原视频']] },
  ],
}

/**
 * Turns each short row into a tab with two pictures. The row '直播', 'live', 'live' gives
 * icon-live.png and banner-live.png, so both words must be the names of existing images.
 */
const tabs = (title: string, table: [name: string, icon: string, subject: string][]) => ({
  title,
  table: table.map(([name, icon, subject]) =>
    ({ name, img: `sandbox://images/icon-${icon}.png`, content_img: `sandbox://images/banner-${subject}.png` })),
})

/**
 * One target for three buttons: the one at the top, the one at the prices and the last one at the
 * foot.
 */
const enquiry = 'sandbox://web/定制咨询'

/**
 * Built once at load and sent as it is by `digitai/custommanual`, so it must not be changed while
 * answering. Cover and video take the same presenter number, or the picture would not match what
 * plays.
 */
export const templateGuide = {
  image: 'sandbox://images/banner-aivideo.png',
  txt_content: {
    title: ['拍一次视频', '拥有自己的数字分身'],
    button: '立即定制',
    button_url: enquiry,
    title_a: '看看定制的效果',
    title_b: ['形象和声音都像你本人', '以下是沙盒示例视频'],
  },
  video_img: presenterCover(0),
  video: presenterVideo(0),
  digit_what: tabs('数字人能做什么', [['短视频', 'video', 'video'], ['直播', 'live', 'live'], ['课程', 'college', 'college']]),
  digit_why: tabs('为什么选择数字人', [['省时间', 'clock', 'aivideo'], ['省成本', 'wallet', 'income'], ['随时在线', 'service', 'service']]),
  more: {
    title: '定制流程',
    detail: [
      { title: ['第一步', '提交素材'], content: ['拍摄一段口播视频', '录制本人授权'] },
      { title: ['第二步', '训练交付'], content: ['三个工作日内完成', '不满意可免费重做一次'] },
    ],
  },
  price: {
    button: '咨询报价',
    button_url: enquiry,
    list: [
      { content: ['基础版', '一个形象，一种声音'], price: '￥1980', price_desc: '每年' },
      { content: ['专业版', '三个形象，三种声音'], price: '￥4980', price_desc: '每年' },
    ],
  },
  other: [
    { img: 'sandbox://images/icon-shield-check.png', content: ['本人授权', '肖像只供本账号使用'] },
    { img: 'sandbox://images/icon-service.png', content: ['专人服务', '从拍摄到交付全程指导'] },
  ],
  button: [{ name: '常见问题', button_url: 'sandbox://web/常见问题' }, { name: '联系顾问', button_url: enquiry }],
}
