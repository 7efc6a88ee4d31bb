export const toBase64 = (bytes: Uint8Array) => btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''))
export const fromBase64 = (text: string) => Uint8Array.from(atob(text), letter => letter.charCodeAt(0))

/** Base64 of a text's UTF-8 bytes, as the services write it. */
export const base64Codec = {
  encode: (text: string) => toBase64(new TextEncoder().encode(text)),
  /** Nothing, where it isn't such a text. */
  decode(encoded: string) {
    try {
      return new TextDecoder('utf-8', { fatal: true }).decode(fromBase64(encoded))
    } catch {
      return undefined
    }
  },
}
