/** The IP service's copy of the alliance's directory. */
import { bottomMenu, menuRow } from '../../data/alliance/menus'
import { directory, menusFrom } from '../union/directory'

const home = '/pages/ipmake/unionpage/ip_alliance'

export const alliance = {
  ...directory,
  'banner/index': menusFrom({ foot: bottomMenu(home), 555: menuRow.filter(({ event_value }) => event_value !== home) }),
}
