/** Input methods and pasted texts also have digits, letters and signs as wide as a Chinese character. */
export const halfWidth = (text: string) =>
  text.replace(/[！-～]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
