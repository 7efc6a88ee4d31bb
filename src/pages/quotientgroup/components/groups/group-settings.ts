/*
 * Loads a group's detail on each show and acts on its rows. `tap` either opens a screen or puts
 * the row's tag in `asking`, which opens its dialog; `change` and `quit` clear the tag once the
 * service has accepted. Changes are followed by a reload of the detail, so what is shown comes
 * from the service rather than from the input.
 */
import { computed, ref } from 'vue'
import {
  bizgroupgroupaddmembermain,
  bizgroupgroupcategory,
  bizgroupgroupdetail,
  bizgroupgroupquit,
  bizgroupgroupset,
  bizgroupindustrycategory,
  type GroupChange,
  type GroupSettingRow,
} from '@/api/bizgroup'
import { oneAtATime } from '@/composables/one-at-a-time'
import { makeSure, untilAnswered } from '@/composables/outcome'
import { useRecord, useRows } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { goBack, openScreen } from '@/platform/screens'
import { choiceOf, visibilities } from './settings'

const forManagers = ['group_permission', 'group_announcement']
const links = ['group_announcement', 'group_qrcode', 'group_find_chat']

/** A group's settings, and what its rows do. The service lists the rows; their tags are all that the app knows. */
export function useGroupSettings(bizgroup_id: string) {
  const categories = useRows(bizgroupgroupcategory)
  const industries = useRows(bizgroupindustrycategory)
  const group = useRecord(() => bizgroupgroupdetail({ bizgroup_id }), { starts: 'onShow' })

  // While the detail is missing, `Number(undefined)` is NaN, so 1 stands: the group is shown as
  // not public until the service says 0.
  const permission = computed(() => Number(group.data?.permission) === 0 ? 0 : 1)
  /** The tag of the row that was tapped last: its dialog or sheet, if it has one, is open. */
  const asking = ref('')
  const close = () => asking.value = ''

  function valueOf({ tag, name_value }: GroupSettingRow) {
    if (tag === 'group_category') return choiceOf(group.data?.sel_category)?.leaf?.name
    return tag === 'group_permission' ? visibilities[permission.value] : name_value
  }

  function tap({ tag, event_value }: GroupSettingRow) {
    // A missing role is refused like any other than 2 or 3. The announcement is in both lists, so
    // it is a link for those two roles alone.
    if (forManagers.includes(tag) && ![2, 3].includes(Number(group.data?.role))) toast('暂无权限！', { duration: 2000 })
    else if (!links.includes(tag)) asking.value = tag
    else if (event_value) void openScreen(event_value)
  }

  const change = useSubmit(async (_, setting: GroupChange) => {
    await bizgroupgroupset({ bizgroup_id, ...setting })
    // Not reached when the request throws, so the dialog stays open with its input.
    close()
    void group.load()
  }, { isRepeatable: true })

  const showNicknames = oneAtATime(async (is_show_nickname: boolean) => {
    await untilAnswered(bizgroupgroupset({ bizgroup_id, is_show_nickname }))
    void group.load()
  })

  const quit = useSubmit(async finish => {
    // The second function asks whether the member is really out. A reply without `is_member` gives
    // NaN and does not count as having left.
    await makeSure(bizgroupgroupquit({ bizgroup_id }), async () =>
      Number((await bizgroupgroupaddmembermain({ bizgroup_id })).data?.is_member) === 0)
    close()
    // Past the conversation, which is no longer the member's.
    finish({ step: () => goBack(2) })
  }, { isRepeatable: true })

  return { group, categories, industries, permission, asking, close, valueOf, tap, change, showNicknames, quit }
}
