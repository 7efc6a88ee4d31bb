import { reactive, shallowRef } from 'vue'
import type { CostPrompt } from '@/api/aivideo'
import type { ServiceReply } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { useOrder } from '@/composables/order'
import type { Finish } from '@/composables/submit'

/** Where the member sees what a job has cost. */
export const pointRecords = { records: '/pages/AIvideo/recharge_detailspage' }

/** A job that costs points: `ask` gets its price for the `CostSheet`, and `confirm` runs the job as it was priced. */
export function usePricedJob<Job>(
  price: (job: Job) => Promise<ServiceReply<CostPrompt | null>>,
  run: (job: Job, finish: Finish) => Promise<unknown>,
) {
  const cost = shallowRef<CostPrompt | null>()
  let priced: Job

  return reactive({
    cost,
    ask: oneAtATime(async (job: Job) => {
      cost.value = (await price(job)).data
      priced = job
    }),
    confirm: useOrder(async finish => {
      if (!cost.value) return
      cost.value = undefined
      await run(priced, finish)
    }, pointRecords),
  })
}
