export * from './address'
export * from './hooks'
export {
  appLayers,
  type BackSource,
  beforeOpen,
  beforeSwitchTab,
  closeScreensBeneath,
  currentRoute,
  goBack,
  inForeground,
  noteInput,
  openScreen,
  type Outcome,
  redirectTo,
  relaunch,
  type Route,
  type Screen,
  settled,
  stack,
  startScreens,
  switchTab,
  topScreen,
  type WindowSettings,
} from './stack'
export { screens } from './table'
