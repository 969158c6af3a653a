import type { JSONEntry } from '../../../model/entry/entry'
import { getSourceName } from '../../../model/entry/entry-labels'
import { truncate } from '../../../model/text/shorten'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { classNames } from '../../../ui/kit/base/class-names'
import { openSource } from './open-source'

interface MobileEntrySourceProps {
  className?: string
  /** A tap opens the source. */
  clickable?: boolean
  entry: JSONEntry
  hideSlash?: boolean
}

export function MobileEntrySource({
  className,
  clickable = false,
  entry,
  hideSlash = false,
}: MobileEntrySourceProps) {
  const { feedId, metadata } = entry
  const title = getSourceName(entry)
  const isNamedByChip =
    metadata.isRedditFeed &&
    (!metadata.hasLinkedArticle || title?.includes(metadata.redditPost?.subredditName ?? ''))
  if (!title || isNamedByChip) return null
  const name = truncate(title, 40)
  return (
    <>
      <span className={classNames('MobileEntry__metadata-source', className)}>
        {clickable && feedId ? (
          <ButtonLink color="inherit" underline="hover" onClick={() => openSource(feedId)}>
            {name}
          </ButtonLink>
        ) : (
          name
        )}
      </span>
      {!hideSlash && '\u00a0/ '}
    </>
  )
}
