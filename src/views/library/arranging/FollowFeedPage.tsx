/*
 * Draws the folders of the user and the team as rows that switch a source on or off. A tap goes
 * through `toggle`, which follows the source, removes it directly, or opens `UnfollowSourceDrawer`
 * when the source would lose its last folder. `askFolders` feeds both the drawn lists and that
 * last check. `busyIds` is shared between rows and handlers: it marks rows with a change under way
 * and, with `singleSelection`, locks the page. With `feeds` in the options, a starter kit takes
 * the place of the source and the page key may be empty.
 */
import { useState } from 'react'
import { askSignup } from '../../../auth/ask-signup'
import { useAsked } from '../../../core/base/service-hooks'
import { pageRoute } from '../../../model/address/page-route'
import type { Collection } from '../../../model/library/collection'
import type { PageProps } from '../../../navigation/page-manager'
import { isMadeForFolders } from '../../../services/folders/collection-requests'
import { Folder, Icon } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PageLoading } from '../../../ui/mobile/page/PageLoading'
import { folderOccasions } from '../shared/folder-occasions'
import { RowsHeading } from '../shared/RowsHeading'
import { ToggleRow } from '../shared/ToggleRow'
import { UnfollowSourceDrawer } from '../shared/UnfollowSourceDrawer'
import { useBusyRows } from '../shared/use-busy-rows'
import './FollowFeedPage.css'
import { askFollowIn, type FollowOptions } from './follow-in'

interface FollowFeedProps extends FollowOptions {
  /**
   * Closes the page after the first choice. Choosing a folder that holds the source already does not remove it there.
   */
  singleSelection?: boolean
}

/** Lists folders: a tap adds the source to one, or removes it. A starter kit can only be added. */
export function FollowFeedPage({
  pageInfo,
  pageManager,
  singleSelection = false,
  ...options
}: PageProps & FollowFeedProps) {
  const { key: feedId = '' } = pageInfo
  const asked = useAsked(askFolders, folderOccasions, '')
  const { answer: folders } = asked
  const { busyIds, change } = useBusyRows()
  const [lastFolder, setLastFolder] = useState<Collection>()
  // Counts over the three lists together. It is also false while the folders are still loading, so
  // an empty page is drawn only after the check for `folders`.
  const hasFolders = Object.values(folders ?? {}).flat().length > 0
  // With `singleSelection`, one busy row blocks further taps and the "New" button. Without it,
  // several rows can be busy at once.
  const isWaiting = singleSelection && busyIds.length > 0

  const createFolder = () => {
    if (!corvane.getUserId()) return askSignup()
    // A starter kit has no page key, so `feedId` is ''. The route then gets undefined rather than
    // an empty key.
    const route = pageRoute('createCollection', feedId || undefined)
    // The options travel along, so that the new folder can take the same source title, callback or
    // starter kit as an existing one.
    void corvane.service('tabsManager').askOpenNewPage(route, { helperPage: true, props: { ...options } })
  }

  const toggle = (folder: Collection) => {
    if (isWaiting) return
    // Opening the drawer returns early and skips the reload, because at that point nothing has
    // been changed yet.
    void change(folder.id, async () => {
      if (singleSelection || !folder.containsFeed(feedId)) await follow(folder)
      else if (isMadeForFolders(feedId) && (await askIsLastHolder(folder))) return setLastFolder(folder)
      else await corvane.service('collections').askRemoveFeed(folder.id, feedId)
      // The row stays busy until the new lists of folders are loaded. If that fails, the page shows the error.
      await askFolders().catch(() => {})
    })
  }

  // The message or the review prompt comes after the await, so a refused request shows neither and
  // rejects into `change`.
  async function follow(folder: Collection) {
    const { feeds, starterKitName = '' } = options
    await askFollowIn(folder, feedId, options)
    if (feeds) corvane.service('toast').showMessage(`${starterKitName} added to ${folder.label} feed`)
    else corvane.service('inAppReview').showInAppReview()
  }

  /** Whether no other folder will hold the source once all pending changes are done. */
  const askIsLastHolder = async ({ id }: Collection) => {
    // The source may have left other folders on another device.
    await corvane.service('personalcollections').askRefresh()
    await corvane.service('enterprisecollections').askRefresh()
    // The drawn rows are asked for again as well, since the refresh may have brought changes from
    // elsewhere.
    asked.askAgain()
    // Folders with a change under way are left out, so two removals at once don't rely on each
    // other's folder. With the source in Work and Kitchen, a tap on Work finds Kitchen and gives
    // false, unless Kitchen is busy too.
    const others = Object.values(await askFolders())
      .flat()
      .filter((folder) => folder.id !== id && !busyIds.includes(folder.id))
    // `containsFeed` is taken off its folder here, so it must work without `this`.
    return !others.some(({ containsFeed }) => containsFeed(feedId))
  }

  return (
    <MobilePage
      actionsLeft={
        <Button
          importance="tertiary"
          color="accent"
          disabled={isWaiting}
          label="New"
          onClick={createFolder}
        />
      }
      actionsRight={<Button importance="tertiary" label="Done" onClick={() => pageManager.askLeave()} />}
      isPadded={!hasFolders}
      pageManager={pageManager}
      title="Select Folder"
    >
      {drawFolders()}
      {lastFolder && (
        <UnfollowSourceDrawer
          lastFolder={lastFolder}
          streamId={feedId}
          streamLabel={lastFolder.getFeed(feedId)?.title}
          onClose={() => setLastFolder(undefined)}
        />
      )}
    </MobilePage>
  )

  // The order of the checks matters: an error wins over folders that were loaded earlier, and "no
  // folders" can be told from "not loaded" only after the loading check.
  function drawFolders() {
    if (!feedId && !options.feeds) return <MobilePageMessage>No source chosen</MobilePageMessage>
    if (!folders || asked.error) return <PageLoading asked={asked} />
    const sections = [
      ['Team Folders', folders.followed],
      ['Personal Folders', folders.personal],
      ['Team Folders you do not follow', folders.others],
    ] as const
    if (!hasFolders) {
      return (
        <EmptyStateWithActions
          description="Please create a folder to follow this feed."
          actions={[{ label: 'Create first Folder', onClick: createFolder }]}
        />
      )
    }
    // Without business access the headings for team and personal folders are dropped, and a class
    // on the section takes their place.
    const isMember = corvane.hasBusinessAccess()
    return sections.map(
      ([heading, section]) =>
        section.length > 0 && (
          <section key={heading} className={isMember ? undefined : 'FollowFeedPage__folders'}>
            {isMember && <RowsHeading>{heading}</RowsHeading>}
            {section.map((folder) => (
              <ToggleRow
                key={folder.id}
                isAdded={folder.containsFeed(feedId)}
                isBusy={busyIds.includes(folder.id)}
                visual={<Icon glyph={Folder} color="secondary" />}
                onClick={() => toggle(folder)}
              >
                {folder.label}
              </ToggleRow>
            ))}
          </section>
        ),
    )
  }
}

async function askFolders() {
  const team = corvane.service('enterprisecollections')
  // The three lists are loaded side by side. If one fails, the whole answer fails, so a partial
  // list is not drawn as if it were complete.
  const [personal, followed, others] = await Promise.all([
    corvane.service('personalcollections').askListRankedCollections(),
    team.askListSubscribedCollections(),
    team.askListNonSubscribedCollections(),
  ])
  return { followed, others, personal }
}
