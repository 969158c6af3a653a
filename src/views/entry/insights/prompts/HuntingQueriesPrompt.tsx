/*
 * Counts an article's hunting queries by type and, once opened, shows them for copying. The outer
 * component holds whether the list is open; each item holds for itself whether its long text is
 * shown whole. Both use getType, so that the counts and the copy buttons name a query alike.
 */
import pluralize from 'pluralize'
import { useState } from 'react'
import { copyToClipboardWithToast } from '../../../../core/device/copy-with-toast'
import type { IndicatorsOfCompromise } from '../../../../model/entry/entry-json'
import { Button } from '../../../../ui/kit/base/Button'
import { ButtonRow } from '../../../../ui/kit/base/ButtonRow'
import { StrongText } from '../../../../ui/kit/base/Text'
import { CommaDelimited } from '../../../../ui/kit/display/CommaDelimited'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'
import './HuntingQueriesPrompt.css'

type HuntingQuery = NonNullable<IndicatorsOfCompromise['huntingQueries']>[number]

/**
 * The length in characters up to which a query is shown whole.
 */
const SHORT_QUERY = 250

/** Queries from the article by which somebody finds the same attack at home. */
export function HuntingQueriesPrompt({ huntingQueries }: { huntingQueries: HuntingQuery[] }) {
  // A single query is open from the start, as there is nothing to gain from a button. The count
  // matters only at the first drawing, and nothing closes the list again.
  const [isOpen, setIsOpen] = useState(huntingQueries.length === 1)
  // One type for each query, repeats included, because the counts are taken from this list. The
  // set below only removes repeated names: KQL, KQL and a third type give "2 KQL Hunting Queries"
  // and one entry for the other.
  const types = huntingQueries.map(getType)
  return (
    <StackablePrompt
      buttons={
        isOpen
          ? []
          : [
              <Button
                key="all"
                color="accent"
                importance="secondary"
                size="small"
                label="View all"
                onClick={() => setIsOpen(true)}
              />,
            ]
      }
    >
      <CommaDelimited>
        {[...new Set(types)].map((type) => (
          <StrongText key={type}>
            {pluralize(`${type} Hunting Query`, types.filter((other) => other === type).length, true)}
          </StrongText>
        ))}
      </CommaDelimited>
      {isOpen && (
        <div className="HuntingQueriesPrompt__queries">
          {huntingQueries.map((item) => (
            <HuntingQueryItem key={`${item.type} ${item.query}`} item={item} />
          ))}
        </div>
      )}
    </StackablePrompt>
  )
}

function HuntingQueryItem({ item }: { item: HuntingQuery }) {
  const { query } = item
  const [isWhole, setIsWhole] = useState(false)
  // A query of exactly 250 characters is shown whole and gets no button; one of 251 is cut to 250
  // with dots after it. Copying takes the full query in either case.
  const isLong = query.length > SHORT_QUERY
  return (
    <div>
      <pre className="HuntingQueriesPrompt__queryText">
        {isLong && !isWhole ? `${query.slice(0, SHORT_QUERY)}...` : query}
      </pre>
      <ButtonRow wrap>
        {isLong && (
          <Button
            importance="secondary"
            size="small"
            label={isWhole ? 'Show less' : 'Show more'}
            onClick={() => setIsWhole(!isWhole)}
          />
        )}
        <Button
          color="accent"
          importance="secondary"
          size="small"
          label={`Copy ${getType(item)} Query`}
          onClick={() => void copyToClipboardWithToast(query)}
        />
      </ButtonRow>
    </div>
  )
}

/**
 * The default stands in only for a type that is undefined; an empty string would stay empty.
 */
function getType({ type = 'KQL' }: HuntingQuery) {
  return type
}
