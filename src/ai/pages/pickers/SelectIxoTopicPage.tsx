/*
 * Turns typed text into rows of parts that can be picked. The text goes through parseTopicQuery,
 * which gives a hint, keywords built from the text alone, and words to look up. Keyword rows show
 * at once, while the lookup in useEntities waits for a pause in typing. When the text holds no
 * words, suggestions take their place. A choice and a departure end in the same callback, with a
 * part or with null.
 */
import { useEffect, useRef, useState } from 'react'
import { useAsked } from '../../../core/base/service-hooks'
import type { Entity } from '../../../model/ai/entity'
import type { LayerPart } from '../../../model/ai/layer'
import { getPartDescription } from '../../../model/ai/part-description'
import { getPartLabelWithAlias } from '../../../model/ai/part-label'
import { matchesPartQuery } from '../../../model/ai/part-query'
import { includesNormalized } from '../../../model/text/diacritics'
import type { PageProps } from '../../../navigation/page-manager'
import { Search } from '../../../ui/icons'
import { useDebouncedValue } from '../../../ui/kit/base/use-debounced-value'
import { HighlightedText } from '../../../ui/kit/display/HighlightedText'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobileInputHeader } from '../../../ui/mobile/header/MobileInputHeader'
import { PageHeaderPortal } from '../../../ui/mobile/header/PageHeaderPortal'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { SwipeToClose } from '../../../ui/motion/SwipeToClose'
import { RowsHeading } from '../../../views/library/shared/RowsHeading'
import { PartRow } from './PartRow'
import { parseTopicQuery } from './topic-query'

/**
 * How long the words have to stay unchanged before useEntities asks for them, so that fast typing
 * doesn't send a request for each letter.
 */
const TYPING_REST = 100

export interface SelectIxoTopicProps {
  /** Suggests nothing until the user types. */
  hideSuggestions?: boolean
  /**
   * Goes to parseTopicQuery, where it changes the hints: an empty `author:` then speaks of
   * prioritizing in place of muting.
   */
  isPriority?: boolean
  /** Called with null when the user leaves without a choice. In both cases it has to close the page. */
  onSelectIxoTopic?: (part: LayerPart | null) => void
  /** The type of part to search for. */
  searchHint?: string
  /** Left out of the suggestions. */
  selectedParts?: LayerPart[]
}

/** Asks for something that articles are about: a thing that the AI knows, a keyword or a website. */
export function SelectIxoTopicPage({
  hideSuggestions = false,
  isPriority = false,
  pageManager,
  onSelectIxoTopic = () => void pageManager.askLeave(),
  searchHint = '',
  selectedParts = [],
}: PageProps & SelectIxoTopicProps) {
  // Submitting only takes the focus from the field. It picks nothing, as the rows are already
  // there.
  const fieldRef = useRef<{ blur(): void }>(null)
  const [typed, setTyped] = useState('')
  const { hint, keywords, words } = parseTopicQuery(typed, isPriority)
  // A text with an operator, such as `a OR b`, has both a hint and words. The empty string keeps
  // such words from being looked up.
  const entities = useEntities(hint ? '' : words)
  const suggestions = useAsked(
    () => corvane.service('ixo').askTopicSuggestions({ hint: searchHint, selectedParts }),
    {},
    searchHint,
  )
  useFailureToast(suggestions.error, 'Failed to get suggestions')

  // Null tells the opener that nothing was picked. The default callback ignores its argument and
  // just asks to leave.
  const leave = async () => onSelectIxoTopic(null)
  // Keywords have no id, so their description is the key. That is unique among them: an address
  // gives one `site match` and one `keyword match`. Suggestions come without marked words and get
  // an empty list.
  const drawRow = (part: LayerPart, label: string, description: string, marked = '') => (
    <PartRow
      key={part.id ?? description}
      description={description}
      part={part}
      onClick={() => onSelectIxoTopic(part)}
    >
      <HighlightedText firstOccurrence text={label} words={marked || []} wrapper="span" />
    </PartRow>
  )

  const rows = entities.map((entity) =>
    drawRow(entity, getPartLabelWithAlias(entity, words), getPartDescription(entity), words),
  )
  // With entities A and B and keyword K, the order is A, K, B if A matches the query, and K, A, B
  // if not. The length is checked first because entities[0] is undefined in an empty list.
  const isFirstMeant = rows.length > 0 && matchesPartQuery(words, entities[0], searchHint)
  // The row shows the words without their prefix, but hands over the part with it: `isle.example`
  // on screen, `site:isle.example` for the opener.
  const keywordRows = keywords.map((keyword) =>
    drawRow(keyword.part, keyword.words, `${keyword.kind} match`, keyword.words),
  )
  // Changes `rows` in place, so it has to come before drawBody reads them.
  rows.splice(isFirstMeant ? 1 : 0, 0, ...keywordRows)

  // Without a page below there is nothing to go back to, so both the back button and the swipe are
  // left out.
  const hasPageBelow = pageManager.hasParentPage()
  const page = (
    <>
      <PageHeaderPortal pageManager={pageManager}>
        <MobileInputHeader
          ref={fieldRef}
          autoCapitalize="off"
          autoCorrect="off"
          autoFocus
          defaultIcon={Search}
          isInputModeEnabled
          onBackClick={hasPageBelow ? leave : undefined}
          onChange={setTyped}
          onSubmit={() => fieldRef.current?.blur()}
          placeholder="Company, product, or keyword"
          title="Search topic"
          value={typed}
        />
      </PageHeaderPortal>
      <div className="Page Page--white">{drawBody()}</div>
    </>
  )
  return hasPageBelow ? <SwipeToClose onClose={leave}>{page}</SwipeToClose> : page

  function drawBody() {
    // Comes before the rows, since a text with an unsupported operator still yields a keyword row,
    // which must not be offered.
    if (hint) return <MobilePageMessage>{hint}</MobilePageMessage>
    if (rows.length > 0) {
      return (
        <>
          <RowsHeading>Suggestions</RowsHeading>
          {rows}
        </>
      )
    }
    // Reached only when the text holds no words, as other text gives a keyword row or a hint.
    if (!hideSuggestions && suggestions.isAsking) return <Loading pageCentered />
    // The empty list stands in both when suggestions are hidden and when their request has failed.
    const suggested = (!hideSuggestions && suggestions.answer) || []
    if (suggested.length === 0) {
      return <MobilePageMessage>Search for the topic or keyword you would like to remove</MobilePageMessage>
    }
    return suggested.map((part) => drawRow(part, part.label ?? '', getPartDescription(part)))
  }
}

/** Entities that match these words. While the AI is asked, earlier results stay as long as they match. */
function useEntities(words: string): Entity[] {
  // `words` changes with each letter and `rested` follows after the pause. The answer belongs to
  // `rested`, so it is compared with `words` before it is shown unfiltered.
  const rested = useDebouncedValue(words, TYPING_REST)
  const { answer, error } = useAsked(
    async () => (rested ? (await corvane.service('ixo').askAutocompleteParts(rested)).entities : []),
    {},
    rested,
  )
  useFailureToast(error, 'Failed to get search results')
  // The latest answer, kept whole for the time when the next one is still missing.
  const [shown, setShown] = useState<Entity[]>([])
  // Setting state while rendering makes React render again at once. The comparison ends this, as
  // `shown` is then the same object as the answer.
  if (answer && answer !== shown) setShown(answer)
  // An emptied field clears the results immediately, without waiting for the pause.
  if (!words) return []
  if (answer && rested === words) return answer
  // If `por` was answered and `port` is typed, this keeps the entities with `port` in their label
  // or an alias. `shown` itself isn't narrowed, so deleting the letter brings the others back.
  return shown.filter(({ aliases = [], label }) =>
    [label, ...aliases].some((name) => includesNormalized(name, words)),
  )
}

function useFailureToast(error: unknown, message: string) {
  // An effect, so that renders caused by typing don't repeat the toast while the error stays the
  // same.
  useEffect(() => {
    if (error) corvane.service('toast').showError(message)
  }, [error, message])
}
