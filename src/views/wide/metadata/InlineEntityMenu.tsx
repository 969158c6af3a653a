/*
 * Fills `EntityDetails` with a heading and a menu of its own. Control runs through callbacks:
 * `EntityDetails` passes the entity to `drawHeading` and `drawMenu`, and this component adds the
 * article, the folder and the way to close.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { H4 } from '../../../ui/kit/base/Heading'
import { Link } from '../../../ui/kit/base/Link'
import { Text } from '../../../ui/kit/base/Text'
import { EntityDetails } from '../../entry/content/EntityDetails'
import { searchArticles } from '../../entry/content/search-articles'
import './InlineEntityMenu.css'
import { IxoEntityMenu } from './IxoEntityMenu'

interface InlineEntityMenuProps {
  entityId: string
  entry: JSONEntry
  onClose: () => void
  /** The folder in which the entity can be muted. */
  streamId?: string
}

/** Describes an entity that an article names, and offers actions for it. */
export function InlineEntityMenu({ entityId, entry, onClose, streamId }: InlineEntityMenuProps) {
  // The line below the name becomes a link when there is a knowledge base address. Without `sub`,
  // that address is not used in the heading.
  return (
    <EntityDetails
      entityId={entityId}
      entry={entry}
      drawHeading={({ knowledgeBaseUrl, label, sub }) => (
        <>
          <H4 tagName="h3" margin="none" className="InlineEntityMenu__label">
            {label}
          </H4>
          {sub && (
            <Text color="tertiary" size="04">
              {knowledgeBaseUrl ? (
                <Link newWindow href={knowledgeBaseUrl} underline="never">
                  {sub}
                </Link>
              ) : (
                sub
              )}
            </Text>
          )}
        </>
      )}
      drawMenu={(entity) => (
        <IxoEntityMenu entry={entry} onClose={onClose} part={entity} streamId={streamId} />
      )}
      onSearchEntity={({ label }) => {
        // Closes before searching, in the same order as `leave` in `IxoEntityMenu`.
        onClose()
        searchArticles(label)
      }}
    />
  )
}
