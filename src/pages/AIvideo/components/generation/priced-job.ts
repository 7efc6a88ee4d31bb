import { reactive, shallowRef } from 'vue'
import type { CostPrompt } from '@/api/aivideo'
import type { ServiceReply } from '@/api/service'
import { useOrder } from '@/composables/order'
import { type Finish, useSubmit } from '@/composables/submit'

/** Where the member sees what a job has cost. */
export const pointRecords = { records: '/pages/AIvideo/recharge_detailspage' }

interface PricedJob<Args extends unknown[], Job> {
  /** Puts the job together, unless something is missing. */
  describe: (...args: Args) => Job | undefined
  price: (job: Job) => Promise<ServiceReply<CostPrompt | null>>
  run: (job: Job, finish: Finish) => Promise<unknown>
}

/** A job that costs points: `ask` gets its price for the `CostSheet`, and `confirm` runs the job as it was priced. */
export function usePricedJob<Args extends unknown[], Job>({ describe, price, run }: PricedJob<Args, Job>) {
  const cost = shallowRef<CostPrompt | null>()
  const priced = shallowRef<Job>()

  return reactive({
    cost,
    /** What the cost is for. */
    priced,
    ask: useSubmit(async (_finish, ...args: Args) => {
      const job = describe(...args)
      if (!job) return
      cost.value = (await price(job)).data
      priced.value = job
    }, { isQuestion: true }),
    confirm: useOrder(async (finish, job: Job = priced.value!) => {
      if (!cost.value) return
      cost.value = undefined
      await run(job, finish)
    }, pointRecords),
  })
}
