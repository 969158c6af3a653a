/*
 * Edits the title, keyword, site and language of one Google News search. The feed id in the page's
 * key is taken apart into a search, which the form then changes as one state object. Example
 * articles are loaded for that search once typing rests, and their answer also tells whether the
 * search can be followed, which the Update button depends on. The site is chosen on a helper page
 * and the language in a drawer, and both come back through callbacks into the same state. Update
 * sends the whole search with the old feed id to the keywordalerts service.
 */
import { useMemo, useState } from 'react'
import { getErrorMessage } from '../../../model/error-message'
import { LanguageNames } from '../../../model/language/language-names'
import { getUiLanguage } from '../../../model/language/ui-languages'
import {
  buildGoogleNewsFeedId,
  type GoogleNewsLanguage,
  getGoogleNewsFeedLanguage,
  getGoogleNewsQuery,
  isGoogleNewsSearchFeed,
  parseGoogleNewsSiteQuery,
} from '../../../model/library/google-news'
import { straightenDoubleQuotes } from '../../../model/text/straighten-quotes'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { H5 } from '../../../ui/kit/base/Heading'
import { Text } from '../../../ui/kit/base/Text'
import { Field, FieldsetField } from '../../../ui/kit/form/Field'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { SearchInput } from '../../../ui/kit/form/SearchInput'
import { LanguageDrawer } from '../../../ui/mobile/drawer/LanguageDrawer'
import { MobileSelect } from '../../../ui/mobile/form/MobileSelect'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { ExampleEntryList } from '../../streams/cards/ExampleEntryList'
import { CancelButton } from '../arranging/CancelButton'
import { useSending } from '../arranging/use-sending'
import './EditKeywordAlertPage.css'
import { useKeywordExamples } from './use-keyword-examples'

interface EditKeywordAlertProps {
  /** The title that the user has given to the alert. */
  title?: string
}

/** Changes the title or the search of a keyword alert. */
export function EditKeywordAlertPage({
  pageInfo,
  pageManager,
  title: oldTitle = '',
}: PageProps & EditKeywordAlertProps) {
  const { key: feedId = '' } = pageInfo
  const [title, setTitle] = useState(oldTitle)
  // The feed id is read on the first render only, so later renders leave alone what the user has
  // typed.
  const [typed, setTyped] = useState(() => readSearch(feedId))
  // The field shows `typed` as it was entered, and everything else works with `search`, where
  // „flatbread“ has become "flatbread". The memo is needed for more than speed: useKeywordExamples
  // compares the search by identity, and a new object on each render would never count as settled.
  const search = useMemo(() => ({ ...typed, keyword: straightenDoubleQuotes(typed.keyword) }), [typed])
  const [hasChanged, setHasChanged] = useState(false)
  const [isLanguageOpen, setIsLanguageOpen] = useState(false)
  const examples = useKeywordExamples(search)
  const { isSending, send } = useSending(pageManager)

  const { domain, keyword, languageCode } = search
  // An answer without entries means that the search can't be followed. An empty list of entries
  // does not count as dead, and neither does an answer that has yet to come, so Update need not
  // wait for the examples.
  const isDead = examples?.answer !== undefined && !examples.answer.entries
  // Spaces alone count as empty, in the title as in the keyword.
  const isComplete = title.trim() !== '' && keyword.trim() !== ''
  const canSave = hasChanged && isComplete && !isDead && !isSending

  const changeTitle = (text: string) => {
    setTitle(text)
    setHasChanged(true)
  }

  // Merges into the latest state, not into that of the render which made the callback. The site
  // page holds on to its callback while it is open, and must not bring back older values of the
  // other parts.
  const changeSearch = (changes: Partial<typeof search>) => {
    setTyped((last) => ({ ...last, ...changes }))
    setHasChanged(true)
  }

  const changeKeyword = (text: string) => changeSearch({ keyword: text })

  // The feed for the suggestions leaves out the current site, or they could only repeat it. With a
  // blank keyword `feedId` is an empty string, and the site page then draws no suggestions.
  const openDomains = () => {
    const words = keyword.trim()
    const props = {
      feedId: words && buildGoogleNewsFeedId(words, languageCode),
      initialDomain: domain,
      onChange: (chosen: string) => changeSearch({ domain: chosen }),
    }
    void corvane.service('tabsManager').askOpenNewPage('editKeywordAlertDomain', { helperPage: true, props })
  }

  const save = () =>
    void send(async () => {
      // The message gets its "Error: " in front here, and the first error is kept as the cause. It
      // must be thrown on, so that `send` learns of the failure.
      try {
        // The id is still that of the feed with which the page was opened, even when the search
        // has changed.
        await corvane.service('keywordalerts').askSave({ ...search, id: feedId, title: title.trim() })
      } catch (error) {
        throw new Error(`Error: ${getErrorMessage(error)}`, { cause: error })
      }
    })

  // With a key that is no Google News search there is neither a form nor an Update button.
  const isAlert = isGoogleNewsSearchFeed(feedId)
  return (
    <MobilePage
      actionsLeft={<CancelButton isSending={isSending} pageManager={pageManager} />}
      actionsRight={
        isAlert && (
          <Button
            importance="tertiary"
            color={canSave ? 'accent' : undefined}
            disabled={!canSave}
            label="Update"
            loading={isSending}
            onClick={save}
          />
        )
      }
      isPadded={false}
      pageManager={pageManager}
      title="Update Keyword Alert"
    >
      {isAlert ? drawForm() : <MobilePageMessage>No keyword alert chosen</MobilePageMessage>}
      {isLanguageOpen && (
        <LanguageDrawer
          selected={languageCode}
          onChange={(chosen) => changeSearch({ languageCode: chosen })}
          onCloseDrawer={() => setIsLanguageOpen(false)}
        />
      )}
    </MobilePage>
  )

  // Called as a plain function and not used as a component. A component declared in here would be
  // a new type on each render, so React would mount the fields again and the focus would be lost
  // with each letter.
  function drawForm() {
    return (
      // No other page may open while this one saves: it would be closed in place of this one.
      <div inert={isSending}>
        <div className="EditKeywordAlertPage__form">
          <FormGroup>
            <Text size="02">What brand, company, or keyword do you want to follow?</Text>
          </FormGroup>
          <FormGroup>
            <Field label="Display title" required>
              <SearchInput required value={title} onChange={changeTitle} onClear={changeTitle} />
            </Field>
          </FormGroup>
          <FormGroup>
            <Field label="Keyword" required>
              <SearchInput required value={typed.keyword} onChange={changeKeyword} onClear={changeKeyword} />
            </Field>
          </FormGroup>
          <FormGroup>
            <FieldsetField label="Refine to a specific news site">
              <MobileSelect selectedValue={domain || 'All news sites'} onClick={openDomains} />
            </FieldsetField>
          </FormGroup>
          <FormGroup>
            <FieldsetField label="Language">
              <MobileSelect
                selectedValue={LanguageNames[languageCode]}
                onClick={() => setIsLanguageOpen(true)}
              />
            </FieldsetField>
          </FormGroup>
        </div>
        <H5 tagName="h2" light className="EditKeywordAlertPage__heading">
          Examples of stories in this keyword
        </H5>
        {drawExamples()}
      </div>
    )
  }

  // The order of the checks matters. A blank keyword comes first, so that the empty list shows at
  // once, without waiting for typing to rest. Missing `examples` mean that the search has not
  // settled yet, and a missing answer that the question is still open or has failed. Only then is
  // there an answer to tell a dead feed from a live one.
  function drawExamples() {
    if (!keyword.trim()) return <ExampleEntryList />
    const loading = <ExampleEntryList loading />
    if (!examples) return loading
    if (!examples.answer) return <PageLoading asked={examples}>{loading}</PageLoading>
    if (!isDead) return <ExampleEntryList entries={examples.answer.entries} />
    return (
      <Text size="02" className="ExampleEntryList__notice">
        Sorry, there was a problem with the feed Google returned for this search.
      </Text>
    )
  }
}

/**
 * An id without a query gives an empty search, and one without a language takes that of the user
 * interface.
 */
function readSearch(feedId: string): { domain: string; keyword: string; languageCode: GoogleNewsLanguage } {
  return {
    ...parseGoogleNewsSiteQuery(getGoogleNewsQuery(feedId) ?? ''),
    languageCode: getGoogleNewsFeedLanguage(feedId) ?? getUiLanguage(),
  }
}
