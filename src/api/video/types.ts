/** What several of the service's operations share. */

/** 1 for yes, 0 for no. */
export type Flag = number
