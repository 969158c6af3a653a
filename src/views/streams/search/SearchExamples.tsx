/*
 * Lists sample searches, each with a line on the operator it shows, and passes the text of the
 * tapped one to `onSelect`. It runs no search itself; what happens with the text is up to the
 * caller.
 */
import type { ReactNode } from 'react'
import { StrongText, Text } from '../../../ui/kit/base/Text'
import { MobileMenuItem } from '../../../ui/mobile/menu/MobileMenuItem'
import { EntryListHeading } from '../EntryList'

/**
 * The query is at once what is shown, what is searched for and the React key of its row, so no two
 * examples may share one. Descriptions are nodes rather than strings so that the operators can
 * stand out.
 */
const examples: { description: ReactNode; query: string }[] = [
  { query: 'Ada Lovelace', description: 'Search for a keyword or phrase' },
  {
    query: 'Ada Lovelace -tennis',
    description: (
      <>
        Use the <StrongText>minus (-)</StrongText> operator to exclude results which match specific keywords
      </>
    ),
  },
  {
    query: 'Ada Lovelace AND philanthropy',
    description: (
      <>
        Use <StrongText>AND</StrongText> to search for multiple keywords in the same article
      </>
    ),
  },
  {
    query: 'Ada Lovelace OR Grace Hopper',
    description: (
      <>
        Combine searches by putting <StrongText>OR</StrongText> between each search query
      </>
    ),
  },
]

/** How to search, by searches to try. */
export function SearchExamples({ onSelect }: { onSelect: (query: string) => void }) {
  return (
    <>
      <EntryListHeading light>Learn by example</EntryListHeading>
      {examples.map(({ description, query }) => (
        <MobileMenuItem key={query} className="SearchExamples__example" onClick={() => onSelect(query)}>
          <span>
            <StrongText>{query}</StrongText>
            <Text tagName="span" size="02" color="tertiary" className="SearchExamples__description">
              {description}
            </Text>
          </span>
        </MobileMenuItem>
      ))}
    </>
  )
}
