/** What the member wants paid out, and to which card. A reload keeps both, or the money would go to another one. */
import { computed, reactive } from 'vue'
import type { BankCard } from '@/api/group'
import { useKeptWriting } from '@/composables/kept-writing'

export function usePayout(usualCard?: () => Partial<BankCard> | undefined) {
  const blank = { money: '', card: null as Partial<BankCard> | null }
  const payout = reactive({ ...blank })
  const { forget } = useKeptWriting({
    form: payout,
    untouched: () => blank,
    isReady: () => true,
    isSending: () => false,
    endsWithScreen: true,
  })
  const card = computed<Partial<BankCard>>({
    get: () => payout.card ?? usualCard?.() ?? {},
    set: chosen => payout.card = chosen,
  })
  return { payout, card, forget }
}
