/** What the studio keeps of a member. Lists stand newest first; times are in ms. */

/** What can be renamed, put into the bin and brought back. */
export interface Kept {
  id: number
  name: string
  isInBin?: boolean
}

/** Goes through its states by the time since its start. */
export interface Job extends Kept {
  started: number
  cost: number
  fails?: boolean
  isRefunded?: boolean
  /** Which of the sample presenters stands for the result. */
  presenter: number
}

export interface Voice extends Kept {
  fails?: boolean
}

/** A synthesized video. One with a ready presenter has neither a digital human nor a voice of the member's. */
export interface Film extends Job {
  script: string
  human?: number
  voice?: number
}

/** Generated from a prompt. */
export interface Work {
  id: number
  type: 'img' | 'video'
  time: number
  content: string
  ratio: string
  style: string
}

export interface Task {
  /** The training video as it was uploaded, and once it is confirmed. */
  uploaded?: { video_url: string, img_url: string }
  confirmed?: { video_url: string, img_url: string, name: string }
  /** `tab` tells where it came from: 1 a video, 2 the microphone. */
  sample?: { url: string, tab: number }
  voice?: number
  isStarted?: boolean
}

export interface Account {
  member: number
  profile?: { avatar: string, nickname: string, gender: number }
  /** A credit is positive. */
  ledger: { name: string, amount: number, time: number }[]
  /** When the consent was handed in. */
  consented?: number
  /** By `vvid`. */
  tasks: Record<string, Task>
  humans: Job[]
  voices: Voice[]
  films: Film[]
  /** Videos whose cost was told, until they are confirmed. */
  drafts: Film[]
  /** Addresses of the uploaded scripts, with their names. */
  documents: Record<string, string>
  works: Work[]
}
