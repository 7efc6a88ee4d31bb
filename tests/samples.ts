/** What a screen needs so that it shows something when it is opened on its own. */
export interface Sample {
  /** Such as "id=1&type=2". */
  query?: string
  /** Phone number of the member who is signed in, 13800138000 unless told; `false` for a guest. */
  member?: string | false
  /** What the screen before it would have left in storage. */
  stored?: Record<string, unknown>
  /** The screen is meant to show nothing but its bars. */
  onlyBars?: boolean
}

/** By route, such as "pages/article/index"; a text is the query. `tests/<area>/samples.ts` holds those of an area. */
export type Samples = Record<string, string | Sample>
