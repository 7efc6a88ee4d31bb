/** The marks of the headlines' wallet and release screen. */
import { tile } from '../graphics'
import { type Drawings, line } from '../parts'
import { svg, type Tone, tones } from '../svg'

/**
 * A tile of 144 centred at 72 fills the canvas to its edges, with no margin.
 */
const offer = (icon: string, tone: Tone) => () => svg(144, 144, tile(icon, tone, 72, 72, 144))

/**
 * The escaped dot after the name matters: without it "icon1" would also catch a longer name such
 * as "icon12". The two eye icons are white, so they need a dark ground behind them.
 */
export default [
  [/headlines\/icon1\.png/, () => line('eye', '#fff')],
  [/headlines\/close\.png/, () => line('eye-off', '#fff')],
  [/headlines\/icon7\.png/, () => line('chevron-up')],
  [/headlines\/icon8\.png/, () => line('chevron-down')],
  [/headlines\/file\.png/, offer('file-text', tones.sky)],
  [/headlines\/exchange1\.png/, offer('server', tones.sky)],
  [/headlines\/exchange2\.png/, offer('cpu', tones.violet)],
  [/headlines\/exchange3\.png/, offer('handshake', tones.amber)],
  [/headlines\/exchange4\.png/, offer('wallet', tones.slate)],
] satisfies Drawings
