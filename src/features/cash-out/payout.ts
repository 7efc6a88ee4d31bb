/** What the member wants paid out, and to which card. A reload keeps both, or the money would go to another one. */
import { computed, reactive } from 'vue'
import type { BankCard } from '@/api/group'
import type { Id } from '@/api/service'
import { useKeptWriting } from '@/composables/kept-writing'

export function usePayout(usualCard?: () => Partial<BankCard> | undefined) {
  const usualId = () => usualCard?.()?.id ?? ''
  /** `usual` is the one that `card` was chosen in place of: a new one, such as a card just added, counts again. */
  const blank = { money: '', card: null as Partial<BankCard> | null, usual: '' as Id }
  const payout = reactive({ ...blank })
  const { forget } = useKeptWriting({
    form: payout,
    untouched: () => blank,
    isReady: () => true,
    endsWithScreen: true,
  })
  const card = computed<Partial<BankCard>>({
    get: () => (payout.usual === usualId() ? payout.card : undefined) ?? usualCard?.() ?? {},
    set: card => Object.assign(payout, { card, usual: usualId() }),
  })
  return { payout, card, forget }
}
