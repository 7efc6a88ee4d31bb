import { liveauditteammember, liveteammemberinfo } from '@/api/live'
import { useRecord } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { useScreen } from '@/platform/screens'

/** Somebody who wants to join the member's team, as the screen's query names them, and the verdict. */
export function useReview() {
  const { query } = useScreen()
  const { uid = '', team_id = '' } = query.uid ? query : {}
  return {
    applicant: useRecord(() => liveteammemberinfo({ uid, team_id })),
    judge: useSubmit(async (finish, status: 1 | 2) => {
      finish((await liveauditteammember({ uid, team_id, status })).msg)
    }),
  }
}
