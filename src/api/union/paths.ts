/** The path of an action of the service's shop plug-in. */
export const plugin = (control: string, action: string) =>
  `plugins/index&pluginsname=shop&pluginscontrol=${control}&pluginsaction=${action}`

/** For calls that anyone may make, and that tell nothing of the member. */
export const guest = { noAuth: true, noToken: false }

/** For calls that anyone may make, and that carry the token where there is one. */
export const visitor = { noAuth: true }
