/** Bank cards and withdrawals of the balance. */
import dayjs from 'dayjs'
import { book, forMember, held, type Member, memberOf, now, pastWithdrawals } from '../../data/members'
import { platforms } from '../../data/menus'
import { masked } from '../../data/record'
import { checkCode, sendCode } from '../../data/sms'
import { type Call, need, pageOf, refuse, Reply, type Service } from '../../service'
import { state } from '../../state'

/**
 * `member` is the owner's id, and `number` holds the digits without spaces.
 */
interface Card { id: number, member: number, bank: string, number: string, holder: string }

/**
 * `card` is the text shown at the time, not a card's id, so a record does not depend on the card
 * list. There is no status field, since it follows from `time` and `isRefused`.
 */
interface Withdrawal { id: number, member: number, money: number, card: string, time: string, isRefused?: boolean }

/**
 * Names and codes are matched by position, so a new bank has to be added at the same place in both
 * lists.
 */
const banks = ['中国工商银行', '中国农业银行', '中国银行', '中国建设银行', '交通银行', '招商银行', '中国邮政储蓄银行', '平安银行', '浦发银行', '广发银行']
  .map((bank_name, at) => ({ bank_name, bank_code: ['ICBC', 'ABC', 'BOC', 'CCB', 'BCOM', 'CMB', 'PSBC', 'PAB', 'SPDB', 'CGB'][at] }))

const cards = () => state<Card[]>('bank-cards', () => [
  { id: 1, member: 10001, bank: '招商银行', number: '6225880212345678', holder: '林静怡' },
  { id: 2, member: 10001, bank: '中国工商银行', number: '6222023602012468', holder: '林静怡' },
])
/** Newest first. */
const withdrawals = () => state<Withdrawal[]>('withdrawals', () => pastWithdrawals.map(({ days, ...withdrawal }, at) => ({
  ...withdrawal,
  id: at + 1,
  member: 10001,
  card: '招商银行（尾号 5678）',
  time: dayjs().subtract(days, 'day').format('YYYY-MM-DD 14:26:08'),
})).reverse())
/** Members who have proved who they are. */
const verified = () => state<number[]>('verified-members', () => [10001])

/**
 * Only the last four digits are shown: a number ending in 5678 reads 招商银行（尾号 5678）.
 */
const cardText = ({ bank, number }: Card) => `${bank}（尾号 ${number.slice(-4)}）`
/**
 * Filters by owner and leaves out the full number. Handlers that answer with cards go through
 * here.
 */
const cardsOf = (member: Member) => cards().filter(card => card.member === member.id)
  .map(card => ({ id: card.id, card_text: cardText(card), bank_name: card.bank, account_name: card.holder }))

/** Two forms name the same facts differently. The newest card comes first. */
function saveCard(call: Call) {
  const member = memberOf(call)
  const { data } = call
  // The first name that is present counts, even if its value is empty, because `??` passes over
  // missing values only. Spaces are removed from the card number before it is checked and stored.
  const card = need({
    holder: data.account_name ?? data.real_name ?? '',
    person: data.card_sn ?? data.id_card ?? '',
    bank: data.bank_name ?? '',
    number: (data.account_sn ?? '').replace(/\s/g, ''),
    phone: data.mobile ?? data.bank_mobile ?? '',
  }, { holder: '请输入真实姓名', person: '请输入身份证号', bank: '请选择开户银行', number: '请输入银行卡号', phone: '请输入预留手机号' })
  // Eighteen characters, the last of which may be an X.
  if (!/^\d{17}[\dXx]$/.test(card.person)) refuse('身份证号格式不正确')
  if (!/^\d{12,19}$/.test(card.number)) refuse('银行卡号格式不正确')
  if (!/^1\d{10}$/.test(card.phone)) refuse('预留手机号格式不正确')
  // Compares within the member's own cards only, so two members may each add the same card.
  if (cards().some(({ member: owner, number }) => owner === member.id && number === card.number)) refuse('该银行卡已添加')
  // The identity number and the phone are only checked and not stored.
  const { bank, number, holder } = card
  // Put in front because `wallet/cash/CreateInit` offers the first card as the default.
  cards().unshift({ id: cards().length + 1, member: member.id, bank, number, holder })
  return new Reply('添加成功')
}

function withdraw(call: Call) {
  const member = memberOf(call)
  const money = Number(need(call.data, { money: '请输入提现金额' }).money)
  // The text itself is tested as well, because Number would also accept forms such as 1e3. At most
  // two decimals pass: 12.5 does, 12.345 does not.
  if (!(money > 0) || !/^\d+(\.\d{1,2})?$/.test(call.data.money!)) refuse('提现金额不正确')
  if (money < 1) refuse('单笔最低提现 1 元')
  // Withdrawing exactly the whole balance is allowed.
  if (money > held(member, 'balance')) refuse('提现金额不能大于当前余额')
  const own = cardsOf(member)
  // Searched among the member's own cards, so the id of somebody else's card is not found. The
  // refusal depends on whether there is a card to choose at all.
  const card = own.find(({ id }) => id === Number(call.data.account_id))
    ?? refuse(own.length ? '请选择到账银行卡' : '请先绑定到账银行卡')
  // Comes after all the checks and before the record, so a refusal up to this point leaves no
  // withdrawal behind.
  book(member, 'balance', -money, '余额提现')
  // Put in front to keep the list newest first, which `months` relies on for its order.
  withdrawals().unshift({ id: withdrawals().length + 1, member: member.id, money, card: card.card_text, time: now() })
  return new Reply('提现申请已提交')
}

/** 0 not yet paid out, 1 paid out, 2 failed: the bank pays after a day. */
const statusOf = ({ isRefused, time }: Withdrawal) => isRefused ? 2 : dayjs().diff(time, 'hour') < 24 ? 0 : 1
/**
 * The status is worked out anew on each reading: a withdrawal is unpaid at 23 hours and paid at
 * 24, without anything being written. The slip number joins the digits of the time and the id
 * padded to three places, so id 7 at 2026-01-05 14:26:08 gives TX20260105142608007.
 */
const shown = (withdrawal: Withdrawal) => ({
  id: withdrawal.id,
  add_time: withdrawal.time,
  money: withdrawal.money.toFixed(2),
  status: statusOf(withdrawal),
  status_name: ['未打款', '已打款', '打款失败'][statusOf(withdrawal)],
  cash_no: `TX${withdrawal.time.replace(/\D/g, '')}${String(withdrawal.id).padStart(3, '0')}`,
})
/**
 * The list, the monthly view and the details all start here, which keeps each member to their own
 * records.
 */
const withdrawalsOf = (call: Call) => {
  const { id } = memberOf(call)
  return withdrawals().filter(({ member }) => member === id)
}

function records(call: Call) {
  // -1 stands for all records and is also the default. The filter has to run on the rows from
  // `shown`, as the stored records carry no status.
  const status = call.data.status ?? '-1'
  return pageOf(withdrawalsOf(call).map(shown).filter(row => status === '-1' || row.status === Number(status)), call.data, 20)
}

/** The same records, month by month. */
function months(call: Call) {
  const own = withdrawalsOf(call)
  // A Set keeps the order in which titles first appear, so the newest month leads as long as the
  // records are newest first.
  const titles = [...new Set(own.map(({ time }) => dayjs(time).format('YYYY 年 M 月')))]
  // The sum covers all months and leaves refused withdrawals out, whereas the monthly lists
  // include them. Paging counts months, not single withdrawals.
  return {
    cash_money: own.filter(({ isRefused }) => !isRefused).reduce((sum, { money }) => sum + money, 0).toFixed(2),
    ...pageOf(titles.map(title => ({
      title,
      list: own.filter(({ time }) => dayjs(time).format('YYYY 年 M 月') === title)
        .map(({ time, money }) => ({ add_time_text: time.slice(5, 16), money: money.toFixed(2) })),
    })), call.data),
  }
}

function detail(call: Call) {
  // A missing id matches nothing and is refused like an unknown one.
  const withdrawal = withdrawalsOf(call).find(({ id }) => id === Number(call.data.id)) ?? refuse('提现记录不存在')
  const { cash_no, money, status_name, add_time } = shown(withdrawal)
  // The card comes from the stored record because `shown` does not pass it on. The reason for a
  // failure is added only to refused withdrawals.
  return [
    { name: '提现单号', value: cash_no },
    { name: '提现金额', value: `￥${money}` },
    { name: '到账银行卡', value: withdrawal.card },
    { name: '状态', value: status_name },
    { name: '申请时间', value: add_time },
    ...withdrawal.isRefused ? [{ name: '失败原因', value: '银行卡状态异常，金额已退回余额' }] : [],
  ]
}

export const wallet: Service['paths'] = {
  'bank/list': () => ({ data: banks }),
  'userbankaccount/mylist': call => ({ data: cardsOf(memberOf(call)) }),
  'userbankaccount/save': saveCard,
  'userbankaccount/set': call => ({ data: cardsOf(memberOf(call)).find(({ id }) => id === Number(call.data.id)) ?? {} }),
  'wallet/cash/CashAuthCheck': call => ({ check_status: verified().includes(memberOf(call).id) ? 1 : 0 }),
  'wallet/cash/auth': call => ({
    check_account_list: [{ name: '手机', value: masked(memberOf(call).phone) }],
    tips: { title: '为什么需要验证？', content: '提现涉及您的资金安全，请先确认是您本人在操作。验证通过后，再次提现无需重复验证。' },
  }),
  'wallet/cash/verifysend'(call) {
    // The code goes to the phone on the member's record, not to a number from the call, and
    // `verifycheck` tests it against that same phone.
    sendCode(call, memberOf(call).phone, 'cash', '提现身份验证')
    return new Reply('验证码已发送')
  },
  'wallet/cash/verifycheck': forMember((member, { data }) => {
    // Has to come first: a wrong code is refused here, before the member is entered as verified.
    checkCode(member.phone, 'cash', data.verify)
    verified().push(member.id)
    return new Reply('验证通过')
  }),
  'wallet/cash/CreateInit': forMember(member => {
    // The same formatted balance is given as the limit and in both totals. A member without cards
    // gets an empty object as the default card.
    const balance = held(member, 'balance').toFixed(2)
    return {
      can_cash_max_money: balance,
      cash_data: { can_cash_total: balance, can_consume_total: balance, desc: '提现免手续费，单笔最低 1 元。' },
      user_bank: cardsOf(member)[0] ?? {},
    }
  }),
  'wallet/cash/Create': call => verified().includes(memberOf(call).id) ? withdraw(call) : refuse('请先完成身份验证'),
  'wallet/cash/create': withdraw,
  'wallet/cash/index': records,
  'wallet/cash/list': months,
  'wallet/cash/detail': detail,
  'wallet/cash/Consumption': call => ({
    can_consume_total: held(memberOf(call), 'balance').toFixed(2),
    nav: platforms.filter(({ name }) => ['商城', '学院', '金财', '法务'].includes(name)),
  }),
}
