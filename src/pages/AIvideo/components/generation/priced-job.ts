import { reactive, shallowRef } from 'vue'
import type { CostPrompt } from '@/api/aivideo'
import type { ServiceReply } from '@/api/service'
import { oneAtATime } from '@/composables/one-at-a-time'
import { type Finish, useSubmit } from '@/composables/submit'
import { told } from '@/api/failures'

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
      cost.value = (await told(price(job))).data
      priced = job
    }),
    confirm: useSubmit(async finish => {
      if (!cost.value) return
      cost.value = undefined
      await told(run(priced, finish))
    }),
  })
}
