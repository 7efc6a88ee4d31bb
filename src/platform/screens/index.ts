export * from './address'
export * from './hooks'
export {
  appLayers,
  type BackSource,
  beforeOpen,
  beforeSwitchTab,
  currentRoute,
  goBack,
  inForeground,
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
