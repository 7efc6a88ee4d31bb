const units = [[30 * 86_400, '月前'], [86_400, '天前'], [3600, '小时前'], [60, '分钟前']] as const

/** How long ago a time in seconds was. A month has thirty days, and there are no years. */
export function formatTime(time: number | string) {
  const age = Date.now() / 1000 - Number(time)
  const unit = units.find(([seconds]) => age >= seconds)
  return unit ? Math.floor(age / unit[0]) + unit[1] : '刚刚'
}
