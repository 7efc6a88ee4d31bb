import type { ServiceReply } from '@/api/service'

/**
 * Turns a state over, at a service that tells the new one only in words. The state that the member saw may be out of
 * date, after a lost reply or another phone's tap: where that leads away from what she wants, it is turned once more.
 */
export async function turnTo(wanted: boolean, turn: () => Promise<ServiceReply>, { on, off }: {
  on: string
  /** Any other text unless named. */
  off?: string
}) {
  const { msg } = await turn()
  const isOff = off ? msg === off : msg !== on
  return (wanted ? isOff : msg === on) ? (await turn()).msg : msg
}
