/*
 * Completes board records in place and gives each a score from its recent use and its number of
 * users. Team boards also receive default settings for what they lack. Filtering and sorting come
 * last, because they rely on the completed labels.
 */
import { classifyStreamId, streamIdToUri } from '../stream/stream-id'
import { Durations } from '../time/durations'
import { sortByLabel } from './sorting'
import type { Tag, TagJson } from './tag'
import {
  getDefaultBoardEmailSettings,
  getDefaultBufferSettings,
  getDefaultWebhookSettings,
} from './team-sharing'

/** Completes the given records in place. Returns them sorted, but leaves out "Recently read" and what has no label. */
export async function normalizeTags(boards: TagJson[]): Promise<Tag[]>
export async function normalizeTags(boards: TagJson[] | null | undefined): Promise<Tag[] | undefined>
export async function normalizeTags(boards: TagJson[] | null | undefined) {
  const tags = boards?.map((board) => normalizeTag(board))
  // The label is checked after completion, so the read-later board stays even if it came without
  // one.
  return tags && sortByLabel(tags.filter(({ id, label }) => label && !classifyStreamId(id).isRecentlyRead))
}

export function normalizeTag(board: TagJson): Tag
export function normalizeTag(board: TagJson | null | undefined): Tag | undefined
export function normalizeTag(board: TagJson | null | undefined): Tag | undefined {
  if (!board) return undefined
  const { isEnterprise, isReadLater } = classifyStreamId(board.id)
  // A board without a date counts from 1970 and is therefore not in use.
  const isInUse = Date.now() - (board.lastEntryAdded ?? 0) < Durations.week

  // `Object.assign` skips the `false` that a personal board yields here, so such a board gains no
  // team settings.
  return Object.assign(board, isEnterprise && completeTeamSettings(board), {
    label: isReadLater ? 'Read later' : (board.label ?? ''),
    streamId: board.id,
    uri: streamIdToUri(board.id) ?? '',
    score: (isInUse ? 100_000 : 0) + (board.users?.length ?? 0),
  })
}

/**
 * Settings that are present are kept whole; a default replaces only those that are missing or
 * null.
 */
function completeTeamSettings({ bufferSettings, emailSettings, microsoftTeamsSettings }: TagJson) {
  return {
    emailSettings: emailSettings ?? getDefaultBoardEmailSettings(),
    bufferSettings: bufferSettings ?? getDefaultBufferSettings(),
    microsoftTeamsSettings: microsoftTeamsSettings ?? getDefaultWebhookSettings(),
  }
}
