/*
 * Turns what is known of an entry into one ordered list of prompts. Each source contributes a list
 * that may be empty, and spreading them side by side sets the order. That order decides what a
 * reader sees first, since the view may show only the beginning. The account shifts the security
 * prompts: before the event mentions, after them, or out of the list.
 */
import type { ReactElement } from 'react'
import type { AccountFeatures } from '../../../core/base/account'
import type { JSONEntry } from '../../../model/entry/entry'
import { buildSecurityPrompts } from './list-security-prompts'
import {
  buildDatasetAnnotationPrompts,
  type DatasetAnnotation,
  type DatasetUser,
} from './prompts/AnnotationPrompts'
import { BusinessEventsPrompt } from './prompts/BusinessEventsPrompt'
import { LikeBoardPrompt } from './prompts/LikeBoardPrompt'
import { MentionPrompt } from './prompts/MentionPrompt'
import { SavedInStackablePrompt } from './prompts/SavedInStackablePrompt'

interface InsightOptions {
  account: AccountFeatures
  contextStream?: string
  datasetAnnotations: DatasetAnnotation[]
  datasetUsers: DatasetUser[]
  showTranslation: boolean
}

/** What there is to tell about an article, the most important first. */
export function listInsights(entry: JSONEntry, options: InsightOptions): ReactElement[] {
  const { account, contextStream, showTranslation } = options
  // The market account is tested first, so with both flags set there are no security prompts
  // either.
  const security = account.isMarketIntelAccount ? [] : buildSecurityPrompts(entry, showTranslation)
  const events = buildEventMentionPrompts(entry, showTranslation)
  // The exact opposite of the test in buildEventMentionPrompts, so an event is told in one of the
  // two ways and not in both. The two conditions must change together.
  const unmentioned = entry.listBusinessEvents().filter(({ mentions }) => !mentions?.length)
  const likeBoards = entry.getSuggestedLikeBoards()
  // An article on two boards fills the first two places, which leaves its event mentions behind
  // the button. The offer to save comes last, and only while at least one suggested board lacks
  // the article.
  return [
    ...buildDatasetAnnotationPrompts(options.datasetAnnotations, options.datasetUsers),
    ...entry.listTags().map((board) => <SavedInStackablePrompt key={board.id} board={board} entry={entry} />),
    ...(account.isThreatIntelAccount ? [...security, ...events] : [...events, ...security]),
    ...(unmentioned.length > 0
      ? [<BusinessEventsPrompt key="businessEvents" businessEvents={unmentioned} />]
      : []),
    ...(likeBoards.some(({ id }) => !entry.includesTag(id))
      ? [<LikeBoardPrompt key="likeBoard" {...{ contextStream, entry, likeBoards }} />]
      : []),
  ]
}

/**
 * One prompt for each event with mentions. The empty array makes flatMap leave out the others.
 */
function buildEventMentionPrompts(entry: JSONEntry, showTranslation: boolean): ReactElement[] {
  return entry
    .listBusinessEvents()
    .flatMap(({ id, label, mentions }) =>
      mentions?.length ? (
        <MentionPrompt
          key={`mention-${id}`}
          {...{ label, mentions, showTranslation }}
          entryId={entry.id}
          topicId={id}
        />
      ) : (
        []
      ),
    )
}
