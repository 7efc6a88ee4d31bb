import { computed, ref } from 'vue'
import {
  bizgroupgroupcategory,
  bizgroupgroupdetail,
  bizgroupgroupquit,
  bizgroupgroupset,
  bizgroupindustrycategory,
  type GroupChange,
  type GroupSettingRow,
} from '@/api/bizgroup'
import { oneAtATime } from '@/composables/one-at-a-time'
import { useRecord, useRows } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { goBack, onShow, openScreen } from '@/platform/screens'
import { choiceOf, visibilities } from './settings'

const forManagers = ['group_permission', 'group_announcement']
const links = ['group_announcement', 'group_qrcode', 'group_find_chat']

/** A group's settings, and what its rows do. The service lists the rows; their tags are all that the app knows. */
export function useGroupSettings(bizgroup_id: string) {
  const categories = useRows(bizgroupgroupcategory)
  const industries = useRows(bizgroupindustrycategory)
  const group = useRecord(async () => {
    const reply = await bizgroupgroupdetail({ bizgroup_id })
    for (const tree of [categories, industries]) if (!tree.data?.length) void tree.load()
    return reply
  })
  onShow(group.load)

  const permission = computed(() => Number(group.data?.permission) === 0 ? 0 : 1)
  /** The tag of the row that was tapped last: its dialog or sheet, if it has one, is open. */
  const asking = ref('')
  const close = () => asking.value = ''

  function valueOf({ tag, name_value }: GroupSettingRow) {
    if (tag === 'group_category') return choiceOf(group.data?.sel_category)?.leaf?.name
    return tag === 'group_permission' ? visibilities[permission.value] : name_value
  }

  function tap({ tag, event_value }: GroupSettingRow) {
    if (forManagers.includes(tag) && ![2, 3].includes(Number(group.data?.role))) toast('暂无权限！', { duration: 2000 })
    else if (!links.includes(tag)) asking.value = tag
    else if (event_value) void openScreen(event_value)
  }

  async function save(setting: GroupChange) {
    await bizgroupgroupset({ bizgroup_id, ...setting })
    close()
    void group.load()
  }
  const change = oneAtATime(save)

  const quit = useSubmit(async finish => {
    await bizgroupgroupquit({ bizgroup_id })
    close()
    // Past the conversation, which is no longer the member's.
    finish('', 0, { step: () => goBack(2) })
  })

  return { group, categories, industries, permission, asking, close, valueOf, tap, save, change, quit }
}
