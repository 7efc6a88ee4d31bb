/**
 * The path that a call's fields name, such as "user/login". A plug-in's reads "shop/index/info", in whichever of its
 * two forms it was asked for. Gives also the fields, with those that stood as pairs behind the path.
 * @template Value
 * @param {Record<string, Value>} sent
 * @returns {{ path: string, fields: Record<string, Value | string> }}
 */
export function readPath(sent) {
  const fields = { ...sent }
  const [controller, action, ...pairs] = String(sent.s ?? sent.r ?? '').replace(/^\//, '').split('/')
  for (let at = 0; at < pairs.length; at += 2) fields[pairs[at]] = pairs[at + 1] ?? ''
  // Some forms name a plug-in although they go to a path of their own.
  const path = fields.pluginsname && (!controller || controller === 'plugins')
    ? `${fields.pluginsname}/${fields.pluginscontrol}/${fields.pluginsaction}`
    : [controller, action].filter(Boolean).join('/')
  return { path, fields }
}
