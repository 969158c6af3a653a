import { Fragment } from 'react'
import type { PriorityMatch } from '../../model/entry/entry-json'
import { joinList } from '../../model/text/joined-list'
import { type NamedPart, PartNames } from './PartNames'

interface PrioritySentenceProps {
  /** Who created the priority: a name, or "You". */
  author: string
  /** The priority, with what the article has in common with it. */
  priority: PriorityMatch
  /** Labels of the folders that the priority applies to. */
  folders?: string[]
}

/** Renders a text such as "You prioritized articles about phishing in the Tech feed. This article mentions Acme." */
export function PrioritySentence({ author, priority, folders = [] }: PrioritySentenceProps) {
  const { likeBoards = [], parts = [], severity } = priority.searchTerms ?? {}
  const terms: { lead: string; parts: NamedPart[] }[] = [
    { lead: 'about', parts },
    { lead: 'similar to board', parts: likeBoards },
    { lead: 'about vulnerabilities marked as', parts: severity ? [severity] : [] },
  ]
  const causes = parts.find((part) => part.causes?.length)?.causes?.slice(0, 3)

  return (
    <>
      <bdi>{author}</bdi> prioritized articles
      {terms
        .filter(({ parts }) => parts.length > 0)
        .map(({ lead, parts }, index) => (
          <Fragment key={lead}>
            {index > 0 && ' and'} {lead} <PartNames parts={parts} />
          </Fragment>
        ))}{' '}
      in {describeFolders(folders)}.
      {causes && (
        <>
          {' '}
          This article mentions <PartNames hideIcons parts={causes} />.
        </>
      )}
    </>
  )
}

function describeFolders(labels: string[]): string {
  if (labels.length === 1 && labels[0] === 'All') return 'All feeds'
  return `the ${joinList(labels)} ${labels.length === 1 ? 'feed' : 'feeds'}`
}
