/** The question-and-answer pairs that members keep. They are all that the stand-in's assistant knows. */
import { memberOf } from '../../data/members'
import { takeOut } from '../../data/rows'
import { refuse, Reply, type Service } from '../../service'
import { state } from '../../state'
import { dataList } from './replies'

/**
 * Holds the pairs of all members in one list, where owners list, edit and delete their own and
 * answerFor picks a reply for whoever asks an owner. The handlers reach pairs through pairsOf,
 * whose filtered array is new but holds the stored objects. So an edit to such a pair lasts, while
 * adding and removing have to go through kept().pairs.
 */
interface Pair {
  id: number
  user_id: number
  question: string
  answer: string
  title: string
}

const kept = () => state<{ lastId: number, pairs: Pair[] }>('seek-answers', () => ({
  lastId: 100,
  pairs: ([
    [10001, '茶礼多少份起订？', '五十份起订，可以印上贵公司的标志。'],
    [10001, '多久能发货？', '现货两天内发出，定制礼盒需要十天。'],
    [10002, '产线改造要多久？', '一条产线通常六到八周，其中现场停机不超过三天。'],
    [10002, '老设备也能联网吗？', '可以，加装采集网关即可，不必更换设备。'],
    [10008, '小公司需要请专职会计吗？', '票据不多时可以先请代理记账，业务稳定后再考虑专职。'],
    [10009, '合同里最容易漏掉什么？', '付款节点、验收标准和违约责任，这三项最常写得含糊。'],
  ] as const).map(([user_id, question, answer], at) => ({ id: at + 1, user_id, question, answer, title: '' })),
}))

const pairsOf = (id: number) => kept().pairs.filter(({ user_id }) => user_id === id)
const bare = (text: string) => text.replace(/[\s\p{P}]/gu, '')

export function answerFor(partner: number, asked: string) {
  const pairs = pairsOf(partner)
  const hint = pairs[0] ? `试试问：${pairs[0].question}` : '对方还没有准备问答。'
  // Compares without spaces and punctuation, so 请问，茶礼多少份起订 still finds 茶礼多少份起订？ The first test
  // skips a question made of punctuation alone, which would otherwise match whatever is asked.
  return pairs.find(({ question }) => bare(question) && bare(asked).includes(bare(question)))?.answer
    ?? `这是示例回答：演示环境没有接入大模型，只会回答事先准备的问题。${hint}`
}

export const answers: Service['paths'] = {
  'seek/personalityList': call => dataList(pairsOf(memberOf(call).id), call.data),
  'seek/personalitydel'(call) {
    takeOut(kept().pairs, pairsOf(memberOf(call).id).find(({ id }) => id === Number(call.data.id)) ?? refuse('该条目不存在'))
    return new Reply('删除成功')
  },
  'seek/personalityadd'(call) {
    const user_id = memberOf(call).id
    // Checks the whole batch before the loop below changes anything, so one bad entry leaves the
    // list as it was.
    const changes = (JSON.parse(call.data.qa ?? '[]') as Partial<Pair>[]).map(({ id, question = '', answer = '' }) => {
      if (!question.trim() || !answer.trim()) refuse('请完整填写问题和答案')
      return { question, answer, pair: id ? pairsOf(user_id).find(pair => pair.id === Number(id)) ?? refuse('该条目不存在') : undefined }
    })
    // Goes backwards because unshift puts each new pair in front: A, B is added as B, then A, and
    // so reads A, B.
    for (const { pair, ...texts } of changes.reverse()) {
      if (pair) Object.assign(pair, texts)
      else kept().pairs.unshift({ id: ++kept().lastId, user_id, title: '', ...texts })
    }
    return new Reply('保存成功')
  },
}
