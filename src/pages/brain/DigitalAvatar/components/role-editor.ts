/** The role that is being made, or the one that the query names. */
import { reactive, ref } from 'vue'
import { roleadd, roleaddmain, roledetail, rolehobbyadd, rolepersonalityadd, type RoleTag } from '@/api/seek'
import type { Id } from '@/api/service'
import { useLoading } from '@/composables/record'
import { useSubmit } from '@/composables/submit'
import { toast } from '@/platform/feedback'
import { NoReply } from '@/platform/request'
import { decode, onLoad, openScreen, useScreen } from '@/platform/screens'
import { isComplete } from '@/utils/form'
import { blankRole, editableRole, usualHints } from './role'

const groups = ['personality', 'hobby'] as const
type Group = typeof groups[number]
const tagCalls = { personality: rolepersonalityadd, hobby: rolehobbyadd }

export function useRoleEditor() {
  const { role_id, personal_identity = '' } = useScreen().query
  const userData = ref(blankRole(decode(personal_identity)))
  const input = ref(usualHints)
  const tags = reactive<Record<Group, (RoleTag & { select: boolean })[]>>({ personality: [], hobby: [] })

  const choices = useLoading(async () => {
    const { data } = await roleaddmain()
    for (const group of groups) {
      const held = (userData.value[group] ?? []).map(String)
      tags[group] = (data?.[group] ?? [])
        .map(({ id, name }) => ({ id: Number(id), name, select: held.includes(String(id)) }))
    }
    input.value = data?.input ?? usualHints
    return true
  })

  const role = useLoading(async () => {
    if (role_id) {
      const { data } = await roledetail(role_id)
      if (!data) throw new Error('No such role')
      userData.value = editableRole(data)
    }
    void choices.load()
    return true
  })
  onLoad(role.load)

  async function addTag(group: Group, typed: string) {
    const name = typed.trim()
    if (!isComplete([[!name, '标签名称不能为空']], 1500)) return false
    const { data } = await tagCalls[group](name).catch((failure: Error) => {
      if (failure instanceof NoReply) toast('请求失败')
      throw failure
    })
    if (data) tags[group].push({ id: data.id, name, select: false })
    toast('新增成功', { icon: 'success' })
  }

  /** Where the tags haven't come, the role keeps those that it has. */
  const chosen = (group: Group): Id[] =>
    choices.data ? tags[group].filter(({ select }) => select).map(({ id }) => id) : userData.value[group]

  const saveini = useSubmit(async finish => {
    const { id, name, avatar, hi, introduction, gender, birthday } = userData.value
    const isFit = isComplete([
      [!name, '姓名不能为空'],
      [!avatar, '头像不能为空'],
      [!hi, '开场白不能为空'],
      [!introduction, '个人简介不能为空'],
      [!gender, '性别不能为空'],
      [!birthday, '生日不能为空'],
    ], 2000)
    if (!isFit) return
    await roleadd({ ...userData.value, personality: chosen('personality'), hobby: chosen('hobby'), role_id: id })
    finish('提交成功', 1500, { icon: 'success', step: () => openScreen('/pages/brain/DigitalAvatar/index') })
  })

  return { isNew: !role_id, role, choices, userData, input, tags, addTag, saveini }
}
