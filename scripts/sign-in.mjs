/**
 * Runs in the page: fills the storage before the app starts.
 * @param {Record<string, unknown>} values
 */
export function keep(values) {
  for (const [key, value] of Object.entries(values)) {
    (key.startsWith('tab_') ? sessionStorage : localStorage).setItem(key, JSON.stringify(value))
  }
}

/**
 * Signs in at the sandbox, with the code that it sends; an unknown number makes a new member.
 * @param {string} address of the server that runs the sandbox
 * @param {string} phone
 * @returns {Promise<Record<string, unknown>>} what a signed-in app keeps in its storage
 */
export async function signIn(address, phone, tries = 5) {
  const service = `${address}/services/shared/group/api.php?s=`
  const sent = await fetch(`${service}user/loginverifysend&accounts=${phone}&type=sms`)
  const code = codeIn(sent.headers.get('x-sandbox-sms'))
  const login = await fetch(`${service}user/login&accounts=${phone}&verify=${code}&type=sms&user_type=person`)
  const { code: outcome, msg, data: userinfo } = await login.json()
  if (outcome === 0) {
    return { holder: phone, token: userinfo.token, boss_token: userinfo.token, userinfo, refreshTime: Date.now() }
  }
  // A journey beside this one may have used up the same number's code.
  if (tries > 1) return signIn(address, phone, tries - 1)
  throw new Error(`No sign-in: ${msg}`)
}

/**
 * The code of the text message that came with a reply.
 * @param {string | null} header
 */
export const codeIn = header => /\d{4,}/.exec(decodeURIComponent(header ?? ''))?.[0]
