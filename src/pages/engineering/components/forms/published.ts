import { ref } from 'vue'
import { toast } from '@/platform/feedback'
import { stack, useScreen } from '@/platform/screens'

/** Whether the `PublishedDialog` is up. Who has left the form by then reads its title in a toast. */
export function usePublished(title: string) {
  const screen = useScreen()
  const isPublished = ref(false)
  const tellPublished = () => stack.includes(screen) ? isPublished.value = true : toast(title)
  return { isPublished, tellPublished }
}
