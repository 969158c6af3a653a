/*
 * Looks up the article for pageInfo and then hands it to the list of boards. askEntry decides
 * which lookup runs, useAsked holds its answer or error, and drawContent turns that state into the
 * boards, a failure or a waiting view. The "New" button appears once the article is there, and it
 * shares createBoard with the list of boards, so both open the same helper page.
 */
import { useAsked } from '../../../core/base/service-hooks'
import { pageRoute } from '../../../model/address/page-route'
import type { JSONEntry } from '../../../model/entry/entry'
import { getErrorMessage } from '../../../model/error-message'
import type { PageProps } from '../../../navigation/page-manager'
import { Button } from '../../../ui/kit/base/Button'
import { Flex } from '../../../ui/kit/base/Flex'
import { Text } from '../../../ui/kit/base/Text'
import { Loading } from '../../../ui/kit/display/Loading'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { SaveEntryPageBoards } from './SaveEntryPageBoards'

interface SaveEntryProps {
  /** The stream in which the article was found. */
  contextStream?: string
}

/** Saves an article to boards, or removes it from them. The article is one of the app's own, or a web page. */
export function SaveEntryPage({ contextStream, pageInfo, pageManager }: PageProps & SaveEntryProps) {
  const { key = '', parameters } = pageInfo
  const { url } = parameters
  // The url comes before the key here, just as askEntry looks up by url first, so the third
  // argument names the article that is really asked for.
  const asked = useAsked(() => askEntry(key, parameters), {}, url ?? key)
  const { answer: entry, error } = asked
  // Reads entry at the time of the tap. Both places that call it are drawn only with a loaded
  // entry, so the new page gets an id.
  const createBoard = () =>
    corvane
      .service('tabsManager')
      .askOpenNewPage(pageRoute('createBoard', entry?.id), { helperPage: true, props: { contextStream } })

  return (
    <MobilePage
      actionsLeft={
        entry !== undefined && (
          <Button importance="tertiary" color="accent" label="New" onClick={createBoard} />
        )
      }
      actionsRight={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      isPadded={false}
      pageManager={pageManager}
      title="Save to Board"
    >
      {drawContent()}
    </MobilePage>
  )

  // The order of the tests matters: an entry wins over an error, so the boards stay on screen if
  // both are set. The waiting view is left for when there is neither.
  function drawContent() {
    if (entry) {
      return <SaveEntryPageBoards contextStream={contextStream} entry={entry} onCreateBoard={createBoard} />
    }
    if (error) {
      return (
        <MobilePageMessage>
          <Failure error={error} url={url} />
        </MobilePageMessage>
      )
    }
    return (
      <PageLoading asked={asked}>
        <MobilePageMessage>
          <Waiting url={url} />
        </MobilePageMessage>
      </PageLoading>
    )
  }
}

/**
 * Tries the url first and the id last. A fromUrl without a url throws before the id is used, and
 * the rejected promise reaches the page as its error.
 */
async function askEntry(
  entryId: string,
  { fromUrl, url }: PageProps['pageInfo']['parameters'],
): Promise<JSONEntry> {
  const reader = corvane.service('reader')
  if (url) return reader.askLookupEntryByUrl(url)
  // The text that another app has shared contains no address.
  if (fromUrl) throw new Error('invalid url')
  return reader.askLookupEntry(entryId)
}

function Waiting({ url }: { url?: string }) {
  if (!url) return <Loading margin="none" />
  return (
    <Flex direction="column" gap="m">
      <Loading margin="none" prefix="Extracting content" />
      <Detail>{url}</Detail>
    </Flex>
  )
}

/**
 * The address and the error's message are shown only with a url. The 'invalid url' error of
 * askEntry therefore appears as the short text, as url is empty in that case.
 */
function Failure({ error, url }: { error: unknown; url?: string }) {
  if (!url) return 'Error!'
  return (
    <Flex direction="column" gap="m">
      <Text color="primary">Failed to extract content</Text>
      <Detail>{url}</Detail>
      <Detail>{getErrorMessage(error)}</Detail>
    </Flex>
  )
}

function Detail({ children }: { children: string }) {
  return (
    <Text size="04" color="tertiary">
      {children}
    </Text>
  )
}
