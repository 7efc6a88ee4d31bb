import { computed, nextTick, watch } from 'vue'
import { articleCategoryPickerData, articleDraftDetail, type ArticleForm, articleSave, type HeadlineCategory } from '@/api/top'
import { useEditedRecord } from '@/composables/edited-record'
import { useMemberRows } from '@/features/sign-in/member-record'
import { showModal, toast } from '@/platform/feedback'
import { goBack, onBackPress, useScreen } from '@/platform/screens'
import { store } from '@/platform/storage'
import { isSignedIn } from '@/store/member'
import { blankArticle, firstFault, formOf, holdsInput, pathTo } from './article'
import { canBeMirrored } from './mirror'

/** The article on the release screen: a new one, or the stored one that the query's `id` names. */
export function useArticleForm() {
  const screen = useScreen()
  const { id = 0 } = screen.query
  let is_save_data = false

  const { form, record, save } = useEditedRecord<ArticleForm, [isDraft: 0 | 1]>({
    endsWithScreen: true,
    // As a draft or for good, it is the same article.
    about: screen.shownUrl,
    records: '/pages/top/user/creator',
    blank: blankArticle,
    load: isSignedIn() && Number(id) > 0 ? async () => formOf((await articleDraftDetail({ id })).data) : undefined,
    async save(form, finish, isDraft) {
      form.is_draft = isDraft
      const fault = !isDraft && firstFault(form)
      if (fault) return toast(fault, { mask: true })
      if (!await isFilledIn()) return
      const sent = { ...form }
      const { msg } = await articleSave(sent)
      is_save_data = true
      if (!isDraft && canBeMirrored(sent)) store('release_form_data', sent)
      const next = isDraft ? '/pages/top/user/draft' : '/pages/top/user/creator'
      finish(msg, 1000, { icon: 'success', duration: 3000, next })
    },
  })

  const tree = useMemberRows(articleCategoryPickerData)
  const path = computed(() => pathTo(form.article_category_id, tree.data))
  const category = computed(() => path.value.at(-1))
  /** The kind of media on offer. */
  const add_type = computed(() => form.type || category.value?.add_type || 'text')

  // What a stored article doesn't tell, its category does.
  const stopFilling = watch(category, found => {
    if (!found) return
    stopFilling()
    form.type ||= found.add_type
    if (form.is_buy === '') form.is_buy = found.is_buy
  })

  /** Saved without its category's word, a paid article would turn free: so the tree is asked once more. */
  async function isFilledIn() {
    const isUntold = Number(form.article_category_id) && (!form.type || form.is_buy === '')
    if (tree.data || !isUntold) return true
    await tree.load()
    await nextTick()
    return !!tree.data
  }

  function chooseCategory({ id, add_type: kind, is_buy }: HeadlineCategory) {
    stopFilling()
    if (kind !== add_type.value) Object.assign(form, { type: '', images: [], video: [] })
    Object.assign(form, { article_category_id: id, is_buy })
  }

  const is_editing = () => !is_save_data && holdsInput(form)
  async function backPrevPage() {
    const isKept = is_editing() && await showModal({ title: '提示', text: '是否另存为草稿，取消则直接退出' })
    if (isKept) await save(1)
    else if (isKept === false) await goBack(1, screen)
  }
  onBackPress(from => from === 'phone' && is_editing() && (void backPrevPage(), true))

  return { form, record, save, tree, path, add_type, chooseCategory, backPrevPage }
}
