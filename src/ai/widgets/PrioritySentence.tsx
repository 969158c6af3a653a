import pluralize from 'pluralize'
import { Fragment } from 'react'
import type { LayerPart } from '../../model/ai/layer'
import { getPartIcon } from '../../model/ai/part-icon'
import { getBusinessEventPartLabel, getPartLabel } from '../../model/ai/part-label'
import { getPartType } from '../../model/ai/part-type'
import type { PriorityMatch } from '../../model/entry/entry-json'
import { joinList } from '../../model/text/joined-list'
import { Icon } from '../../ui/icons'
import { partGlyphs } from '../../ui/icons/part-glyphs'
import { CommaDelimited } from '../../ui/kit/display/CommaDelimited'

interface PrioritySentenceProps {
  /** Who has set the priority up, as "You". */
  author: string
  /** What it looks for, and what the article has of that. */
  priority: PriorityMatch
  /** Labels of the folders that it watches. */
  folders?: string[]
}

/** A severity comes as its name alone. */
type Part = LayerPart | string

/** "You prioritized articles about phishing and malware in the Tech feed. This article mentions Acme." */
export function PrioritySentence({ author, priority, folders = [] }: PrioritySentenceProps) {
  const { likeBoards = [], parts = [], severity } = priority.searchTerms ?? {}
  const terms: { lead: string; parts: Part[] }[] = [
    { lead: 'about', parts },
    { lead: 'similar to board', parts: likeBoards },
    { lead: 'about vulnerabilities marked as', parts: severity ? [severity] : [] },
  ]
  const causes = parts.find((part) => part.causes?.length)?.causes?.slice(0, 3)

  return (
    <>
      {author} prioritized articles
      {terms
        .filter(({ parts }) => parts.length > 0)
        .map(({ lead, parts }, index) => (
          <Fragment key={lead}>
            {index > 0 && ' and'} {lead} <Keywords parts={parts} />
          </Fragment>
        ))}{' '}
      in {describeFolders(folders)}.
      {causes && (
        <>
          {' '}
          This article mentions <Keywords hideIcons parts={causes} />.
        </>
      )}
    </>
  )
}

function Keywords({ hideIcons = false, parts }: { hideIcons?: boolean; parts: Part[] }) {
  return (
    <CommaDelimited>
      {parts.map((part) => (
        <span key={getName(part)} className="PriorityExplanation__keyword">
          {!hideIcons && (
            <Icon
              glyph={partGlyphs[getPartIcon(part)]}
              color="accent"
              className="PriorityExplanation__keyword-icon"
            />
          )}
          {getName(part)}
        </span>
      ))}
    </CommaDelimited>
  )
}

function getName(part: Part): string {
  if (getPartType(part) !== 'businessEvent') return getPartLabel(part)
  return pluralize(getPartLabel(part) || getBusinessEventPartLabel(part as LayerPart))
}

function describeFolders(labels: string[]): string {
  if (labels.length === 1 && labels[0] === 'All') return 'All feeds'
  return `the ${joinList(labels)} ${labels.length === 1 ? 'feed' : 'feeds'}`
}
