/** The member's entries in the knowledge base. */
import type { Id } from '@/api/service'
import { hosts, knowledgePageMember } from '@/config'
import { legacy, type LegacyPage } from '.'

interface Reviewed {
  title?: string
  nickname?: string
  status_text?: string
  /** A colour of the style sheet, or empty. */
  status_color?: string
}

export type KnowledgeRow = Reviewed & { id?: Id, createtime_date?: string }
export type KnowledgeEntry = Reviewed & { createtime?: string, html?: string }

export const knowledgeMyList = (page: number) => legacy.get<LegacyPage<KnowledgeRow>>('knowledge.my.get_list', { page })

export const knowledgeDetail = (id = '') =>
  legacy.get<{ data?: KnowledgeEntry | null }>('knowledge.detail.main', { id })

/** The backend's own form, for a web view. */
export const knowledgeIssuePage = `${hosts.legacy}/app/index.php?i=1&c=entry&m=krn&do=mobile&r=knowledge.issue&mid=${knowledgePageMember}`
