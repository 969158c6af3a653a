/*
 * Draws the name of an entry's source and, unless hideSlash is set, a slash after it. The name
 * comes from getSourceLabel. It is a link if clickable is set and the entry has a feedId.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { ButtonLink } from '../../../ui/kit/base/ButtonLink'
import { classNames } from '../../../ui/kit/base/class-names'
import { openSource } from './open-source'
import { getSourceLabel } from './source-label'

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
  const { feedId } = entry
  const name = getSourceLabel(entry)
  // Leaves out the slash as well, which would otherwise follow nothing.
  if (!name) return null
  return (
    <>
      <span className={classNames('MobileEntry__metadata-source', className)}>
        {clickable && feedId ? (
          <ButtonLink color="inherit" underline="hover" onClick={() => openSource(feedId)}>
            <span>{name}</span>
          </ButtonLink>
        ) : (
          name
        )}
      </span>
      {!hideSlash && '\u00a0/ '}
    </>
  )
}
