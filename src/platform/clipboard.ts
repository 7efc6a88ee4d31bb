/** Copies a text; false where the phone doesn't let the app. */
export const copyText = (text: string) => navigator.clipboard.writeText(text).then(() => true, () => false)
