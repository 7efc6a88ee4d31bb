export * from './address'
export * from './hooks'
export * from './loads'
export {
  appLayers,
  type BackSource,
  beforeOpen,
  beforeSwitchTab,
  closeScreensBeneath,
  currentRoute,
  goBack,
  goHome,
  inForeground,
  isDeclared,
  noteInput,
  openScreen,
  type Outcome,
  proceedTo,
  redirectTo,
  relaunch,
  renewScreens,
  type Route,
  type Screen,
  type ScreenLoad,
  settled,
  stack,
  startScreens,
  switchTab,
  topScreen,
  type WindowSettings,
} from './stack'
export { screens } from './table'
