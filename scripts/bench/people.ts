/**
 * Makes rows for the benchmark from their numbers alone, so the same range gives the same people.
 */
export interface Person {
  id: number
  name: string
  company: string
  colour: string
  points: number
}

export const people = (from: number, count: number): Person[] => Array.from({ length: count }, (_, at) => {
  const id = from + at
  return { id, name: `会员 ${id}`, company: `第 ${id % 97} 商贸有限公司`, colour: `hsl(${id * 37} 40% 70%)`, points: id * 13 }
})
