/** The role that is being made, or the one that the query names. */
import { computed } from 'vue'
import { type AvatarRole, roleadd, roleaddmain, roledetail, rolehobbyadd, rolepersonalityadd } from '@/api/seek'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { useRecord } from '@/composables/record'
import { toast } from '@/platform/feedback'
import { decode, useScreen } from '@/platform/screens'
import { blankRole, editableRole, usualHints } from './role'

type Group = 'personality' | 'hobby'
/**
 * Lets `addTag` find its request by the group's name.
 */
const tagCalls = { personality: rolepersonalityadd, hobby: rolehobbyadd }

/**
 * With a `role_id` in the query the role is loaded, edited and sent back; without one the form
 * starts blank, apart from an identity that the query may bring.
 */
export function useRoleEditor() {
  const { role_id, personal_identity = '' } = useScreen().query
  /** The service wants it back whole, with what no control shows. */
  let stored: AvatarRole | undefined

  async function load() {
    const { data } = await roledetail(role_id!)
    return stored = data ? editableRole(data) : undefined
  }

  const { form, record, save } = useEditedRecord<AvatarRole>({
    records: '/pages/brain/DigitalAvatar/fenshenlist?type=1&title=我的分身',
    blank: blankRole(decode(personal_identity)),
    load: role_id ? load : undefined,
    async save(form, finish) {
      // An unset gender is '' in a blank role and 0 in a loaded one, and both are refused here.
      const isFit = isComplete([
        [!form.name, '姓名不能为空'],
        [!form.avatar, '头像不能为空'],
        [!form.hi, '开场白不能为空'],
        [!form.introduction, '个人简介不能为空'],
        [!form.gender, '性别不能为空'],
        [!form.birthday, '生日不能为空'],
      ], 2000)
      if (!isFit) return
      // The form is spread last, so its values win over the stored ones. For a new role `stored`
      // is undefined, which spreads to nothing and leaves `role_id` undefined.
      await roleadd({ ...stored, ...form, role_id: stored?.id })
      finish('提交成功', 1500, { icon: 'success', next: '/pages/brain/DigitalAvatar/index' })
    },
  })

  const choices = useRecord(roleaddmain)
  const input = computed(() => choices.data?.input ?? usualHints)

  /** The tags on offer; the role holds the ids of the chosen ones. */
  const tagsOf = (group: Group) => computed(() => (choices.data?.[group] ?? []).map(({ id, name }) => ({
    name,
    get select() {
      // Compared as text, so that 7 and '7' are the same tag.
      return form[group].some(held => String(held) === String(id))
    },
    set select(isChosen) {
      // Taking the id out first keeps it from standing twice. With [3, 5] held, choosing 5 gives
      // [3, 5] again and clearing it gives [3].
      const others = form[group].filter(held => String(held) !== String(id))
      form[group] = isChosen ? [...others, Number(id)] : others
    },
  })))
  const tags = { personality: tagsOf('personality'), hobby: tagsOf('hobby') }

  // Resolves to false for an empty name and to undefined otherwise, so a caller must compare with
  // false. The new tag joins those on offer but isn't chosen yet.
  async function addTag(group: Group, typed: string) {
    const name = typed.trim()
    if (!isComplete([[!name, '标签名称不能为空']], 1500)) return false
    const { data } = await tagCalls[group](name)
    if (data) choices.data?.[group]?.push({ id: data.id, name })
    toast('新增成功', { icon: 'success' })
  }

  return { isNew: !role_id, form, record, save, choices, input, tags, addTag }
}
