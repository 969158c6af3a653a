/*
 * Builds source items for the streams of feeds, boards and annotated articles. The account is
 * asked for on each call and nothing is kept here, so the next call after a change of user or team
 * gives the new ids.
 */
import {
  getAllCategoryId,
  getAllTagId,
  getAnnotatedTagId,
  getEnterpriseAllCategoryId,
  getEnterpriseAllTagId,
  getEnterpriseAnnotatedTagId,
} from '../stream/stream-id'
import type { SourceItem } from './source-item'

// What the user follows and keeps, as sources of an AI feed or a search. For a member of a team the team's come first.

export function getAllFeedsSources(): [SourceItem, ...SourceItem[]] {
  const personal = stream('All Personal Feeds', getAllCategoryId())
  const isMember = corvane.hasBusinessAccess()
  return isMember ? [stream('All Team Feeds', getEnterpriseAllCategoryId()), personal] : [personal]
}

export function getAllBoardsSources(): [SourceItem, ...SourceItem[]] {
  const personal = stream('All Boards', getAllTagId())
  const isMember = corvane.hasBusinessAccess()
  return isMember ? [stream('All Team Boards', getEnterpriseAllTagId()), personal] : [personal]
}

export function withAllFeedsSource(items: readonly SourceItem[] = []): SourceItem[] {
  // The tuple type promises a first item: the team's feeds for a member, else the personal ones.
  return [getAllFeedsSources()[0], ...items]
}

export function getBoardsSource(): SourceItem {
  return getAllBoardsSources()[0]
}

export function getAnnotatedSource(): SourceItem {
  const isMember = corvane.hasBusinessAccess()
  return stream('Annotated', isMember ? getEnterpriseAnnotatedTagId() : getAnnotatedTagId())
}

/**
 * The default replaces an undefined id, so that a source without an owner still has a string for
 * its id.
 */
function stream(label: string, id = '-'): SourceItem {
  return { id, label, type: 'stream' }
}
