export const twoDigits = (number: number) => String(number).padStart(2, '0')

/** Such as "2024-05". */
export function thisMonth() {
  const today = new Date()
  return `${today.getFullYear()}-${twoDigits(today.getMonth() + 1)}`
}

/** A length of time, such as "01:05" or "10:00:00". */
export const clock = (seconds: number) => [seconds / 3600, seconds / 60 % 60, seconds % 60]
  .map(part => twoDigits(Math.floor(part)))
  .slice(seconds < 3600 ? 1 : 0)
  .join(':')
