/** Draws a calm picture for any address, the same one each time. */
export function picture(address: string) {
  let hue = 0
  for (const letter of address) hue = (hue * 31 + letter.charCodeAt(0)) % 360
  return `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="400"><rect width="400" height="400" fill="hsl(${hue} 32% 82%)"/></svg>`
}
