/*
 * Turns kinds and categories into pairs of value and label.
 */
import type { DirectoryCategory, KindNames } from '@/api/seek'
import type { Id } from '@/api/service'

/** Enterprises first. */
export const kindTabs = (names: KindNames = []) => [1, 0].map(kind => [kind, names[kind]?.name ?? ''] as const)

/**
 * Null or missing categories leave just the tab 全部.
 */
export const categoryTabs = (categories: DirectoryCategory[] | null | undefined, all: Id = '') =>
  [[all, '全部'] as const, ...(categories ?? []).map(({ id, name }) => [id, name] as const)]
