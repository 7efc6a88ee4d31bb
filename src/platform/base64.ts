/** Base64 of a text's UTF-8 bytes, as the services write it. */
export const base64Codec = {
  encode: (text: string) => btoa(Array.from(new TextEncoder().encode(text), byte => String.fromCharCode(byte)).join('')),
  /** Nothing, where it isn't such a text. */
  decode(encoded: string) {
    try {
      const bytes = Uint8Array.from(atob(encoded), letter => letter.charCodeAt(0))
      return new TextDecoder('utf-8', { fatal: true }).decode(bytes)
    } catch {
      return undefined
    }
  },
}
