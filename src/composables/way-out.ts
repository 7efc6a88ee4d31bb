import { useSubmit } from './submit'

/** For a screen that has nothing to show: says why, and goes back `delay` ms later unless it is closed by then. */
export const useWayOut = () =>
  useSubmit(async (finish, text?: string, delay?: number) => finish(text, delay, { duration: 1500 }))
