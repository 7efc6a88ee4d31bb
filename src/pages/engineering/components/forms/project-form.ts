/** A project, a procurement or a bid result that is published or edited. Its category tells which. */
import { computed, ref, watch } from 'vue'
import { ArticleArticleCategory, ArticleArticleSaveInfo, ArticlePublishProject, regionindex } from '@/api/engineering'
import { useEditedRecord } from '@/composables/edited-record'
import { isComplete } from '@/composables/form'
import { useRows } from '@/composables/record'
import type { Finish } from '@/composables/submit'
import { chosenAt, type Positions } from '../positions'

/** By a category's type; any other has no target. */
const targets: Partial<Record<string, { field: 'product' | 'winner', label: string, placeholder: string }>> = {
  2: { field: 'product', label: '采购产品', placeholder: '请输入需要采购的产品名称' },
  3: { field: 'winner', label: '中标单位', placeholder: '请输入中标单位名称' },
}

/**
 * A null position means that nothing is chosen yet, unlike [0, 0], which is a place in the list.
 */
const blank = {
  category: null as Positions | null,
  region: null as Positions | null,
  product: '',
  winner: '',
  title: '',
  content: '',
  price: '',
  deadline: '',
}

/**
 * With an `editid` the saved project is loaded and its id sent along; without one the form starts
 * blank and nothing is loaded.
 */
export function useProjectForm(editid?: string) {
  const categories = useRows(ArticleArticleCategory)
  const regions = useRows(regionindex)
  const isPublished = ref(false)
  // Held apart from the form, because the saved project and the categories arrive independently,
  // in either order.
  const savedTarget = ref<{ group: number, text: string }>()

  async function getArticleArticleSaveInfo(id: string) {
    const { data: saved } = await ArticleArticleSaveInfo({ id })
    if (saved?.target) savedTarget.value = { group: Number(saved.cate_index1), text: saved.target }
    return saved && {
      category: [Number(saved.cate_index1), Number(saved.cate_index2)] as Positions,
      region: [Number(saved.province_index), Number(saved.city_index)] as Positions,
      title: saved.title,
      content: saved.describe,
      price: saved.price?.toString(),
      deadline: saved.deadline,
    }
  }

  // `publish` is hoisted, and the computed values it reads are declared below; that works because
  // it runs only on saving.
  const { form, record, save } = useEditedRecord({
    records: '/pages/engineering/projectmanagement',
    blank,
    load: editid ? () => getArticleArticleSaveInfo(editid) : undefined,
    save: publish,
  })
  const category = computed(() => chosenAt(categories.data, form.category))
  const target = computed(() => targets[String(category.value.group?.type)])

  // Which field a saved target belongs in is known only once the categories are there, too.
  watch([savedTarget, () => categories.data], ([saved, groups]) => {
    // If the group at `saved.group` has type 2, the text belongs in `product`; with type 3, in
    // `winner`. Before the categories arrive this is undefined and nothing happens.
    const field = saved && targets[String(groups?.[saved.group]?.type)]?.field
    // `||=` fills an empty field only, so text that the member has typed meanwhile isn't
    // overwritten.
    if (field) form[field] ||= saved.text
  })

  async function publish({ title, content, price, deadline }: typeof blank, finish: Finish) {
    const { item } = category.value
    const { group: province, item: city } = chosenAt(regions.data, form.region)
    // Undefined where the category has no target, '' where the target is still missing. Only '' is
    // refused below, so categories without a target pass.
    const named = target.value && form[target.value.field]
    if (!isComplete([
      [!item, '项目类型不能为空'],
      [!title, '标题不能为空'],
      [!content, '内容详情不能为空'],
      [!city, '服务地区不能为空'],
      [!price, '总量价不能为空'],
      [named === '', `${target.value?.label}名称不能为空`],
    ], 1500)) return
    // The assertions on `item` and `city` rest on the checks above, and the province is the group
    // that the city was found in. Dropping a check would let an undefined value reach these lines.
    await ArticlePublishProject({
      article_category_id: item!.id,
      target: named,
      title,
      content,
      province: province!.id,
      city: city!.id,
      price,
      deadline,
      id: editid || undefined,
    })
    // The step only sets `isPublished`, which the screen can watch.
    finish({ step: () => isPublished.value = true })
  }

  return { form, record, categories, regions, category, target, isPublished, releaseclickfun: save }
}
