/*
 * Gathers the prompts for one entry and decides how many of them are seen at first. The insights
 * come from listInsights; if it finds none, a question to the reader may take their place. Prompts
 * about the social post behind the article follow after these, and neither the preference nor the
 * folding touches them. With nothing in either group, nothing is drawn.
 */
import { type ReactElement, type ReactNode, useState } from 'react'
import { useAccountFeatures, usePreference } from '../../../core/base/service-hooks'
import type { JSONEntry } from '../../../model/entry/entry'
import { isProductAnnouncementUrl } from '../../../model/product-site'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { useEntryNews } from '../../article/use-entry'
import './EntryStackablePrompts.css'
import { listInsights } from './list-insights'
import { PromptErrorBoundary } from './PromptErrorBoundary'
import { AnalysisFeedbackPrompt } from './prompts/AnalysisFeedbackPrompt'
import type { DatasetAnnotation, DatasetUser } from './prompts/AnnotationPrompts'
import { RedditPrompt } from './prompts/RedditPrompt'
import { SocialPostStackablePrompt } from './prompts/SocialPostStackablePrompt'

/**
 * With three prompts, two are shown and the button stands for the third.
 */
const FIRST_INSIGHTS = 2

interface EntryStackablePromptsProps {
  entry: JSONEntry
  /** Where the article was opened from. */
  contextStream?: string
  /** Only those who teach the AI its topics have them, and the users who made them. */
  datasetAnnotations?: DatasetAnnotation[]
  datasetUsers?: DatasetUser[]
  showTranslation?: boolean
  onHighlightAllMitreAttacksClick: () => void
}

/** What the assistant has found in an article, above its text, and how the article has come here. */
export function EntryStackablePrompts({
  contextStream,
  datasetAnnotations = [],
  datasetUsers = [],
  entry,
  showTranslation = false,
}: EntryStackablePromptsProps) {
  useEntryNews(entry.id)
  // Nothing here folds the list again, so it stays open as long as the component is mounted.
  const [isExpanded, setIsExpanded] = useState(false)
  const account = useAccountFeatures()
  const [enableCommonTopics] = usePreference('enableCommonTopics')
  const options = { account, contextStream, datasetAnnotations, datasetUsers, showTranslation }
  const insights = enableCommonTopics === 'yes' ? listInsights(entry, options) : []
  // An empty list of insights can also mean that the preference is off, so the preference is
  // tested again before the question is asked.
  const prompts = enableCommonTopics === 'yes' && insights.length === 0 ? buildQuestion(entry) : insights
  const posts = buildPostPrompts(entry)
  // Returns before the wrapper is drawn, so that no empty box stands above the text.
  if (prompts.length === 0 && posts.length === 0) return null

  const isWhole = isExpanded || account.isThreatIntelAccount || prompts.length <= FIRST_INSIGHTS
  return (
    <div className="EntryStackablePrompts">
      {isWhole ? prompts : prompts.slice(0, FIRST_INSIGHTS)}
      {!isWhole && (
        <ButtonLink className="EntryStackablePrompts__button touchable" onClick={() => setIsExpanded(true)}>
          More AI insights
        </ButtonLink>
      )}
      {posts}
    </div>
  )
}

/** Only where there is nothing else to tell, and never about the app's own news. */
function buildQuestion({ feedId, id, jsonInfo }: JSONEntry): ReactElement[] {
  const { analysisFeedbackPrompt } = jsonInfo
  // The test is on the feed from which the article came, not on the article's own address.
  if (!analysisFeedbackPrompt || isProductAnnouncementUrl(feedId)) return []
  // The key belongs on the boundary, as that is the element which stands in the list.
  return [
    <PromptErrorBoundary key="analysisFeedback">
      <AnalysisFeedbackPrompt analysisFeedbackPrompt={analysisFeedbackPrompt} entryId={id} />
    </PromptErrorBoundary>,
  ]
}

/**
 * At most one post and one Reddit prompt. A tweet with a link wins over a Bluesky post and needs
 * no linked article, whereas the other two do. The tweet and the Bluesky post can share a key
 * because only one of them is added.
 */
function buildPostPrompts({ metadata }: JSONEntry): ReactNode[] {
  const { blueskyPost, hasLinkedArticle, redditPost, tweet } = metadata
  const prompts: ReactNode[] = []
  if (tweet?.link) prompts.push(<SocialPostStackablePrompt key="post" post={tweet} type="twitter" />)
  else if (blueskyPost && hasLinkedArticle) {
    prompts.push(<SocialPostStackablePrompt key="post" post={blueskyPost} type="bluesky" />)
  }
  if (redditPost && hasLinkedArticle) prompts.push(<RedditPrompt key="reddit" redditPost={redditPost} />)
  return prompts
}
