/*
 * Draws the drawer's panel by what `useLeftnavContent` answers: a loading sign, the empty space
 * for who is signed out or has no content, or the library. The library is a column of fixed rows
 * around the sections, which stand together inside `LibraryFailures`. Edit mode belongs to the
 * `mobileleftnav` service: the button at the top toggles it there, and `useLeftnavEditMode` reads
 * it back. The same service is handed the panel's element through a ref.
 */
import { memo } from 'react'
import { clientVersion } from '../../../core/base/client'
import { useServiceValue } from '../../../core/base/service-hooks'
import { SessionCache } from '../../../core/base/session'
import { blogStreamUri } from '../../../model/product-site'
import {
  buildUserStreamId,
  getEnterpriseAnnotatedTagId,
  streamIdToUri,
  TagLabels,
} from '../../../model/stream/stream-id'
import {
  AI,
  Annotated,
  Feed,
  History,
  Integrations,
  Logout,
  Premium,
  Settings,
  Today,
} from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { classNames } from '../../../ui/kit/base/class-names'
import { Avatar } from '../../../ui/kit/display/Avatar'
import { Loading } from '../../../ui/kit/display/Loading'
import { logOut } from './log-out'
import { MobileLeftnavEmptySpace } from './MobileLeftnavEmptySpace'
import './MobileLeftnavList.css'
import { describeIdentity, describeSignIn } from './profile-line'
import { LeftnavReadLaterRow } from './rows/LeftnavReadLaterRow'
import { LeftnavThemeRow } from './rows/LeftnavThemeRow'
import { MobileLeftnavListRow } from './rows/MobileLeftnavListRow'
import { LeftnavFavoritesSection } from './sections/LeftnavFavoritesSection'
import { LeftnavPersonalBoardsSection } from './sections/LeftnavPersonalBoardsSection'
import { LeftnavPersonalCollectionsSection } from './sections/LeftnavPersonalCollectionsSection'
import { LeftnavPrioritiesSection } from './sections/LeftnavPrioritiesSection'
import { LeftnavTeamBoardsSection } from './sections/LeftnavTeamBoardsSection'
import { LeftnavTeamCollectionsSection } from './sections/LeftnavTeamCollectionsSection'
import { LibraryFailures } from './sections/LibraryFailures'
import { useLeftnavContent } from './use-leftnav-content'
import { useLeftnavEditMode } from './use-leftnav-edit-mode'

/** The drawer's panel: the way to everything in the library, or to signing up. */
export const MobileLeftnavList = memo(function MobileLeftnavList() {
  const content = useLeftnavContent()
  // True only where something covers the left side of the display; an area of 0 leaves the class
  // off.
  const hasInset = useServiceValue('resize', 'onDisplayResized', (resize) => resize.getSafeArea().left > 0)
  // The id is there only with the library. The drag host looks it up when a handle is pressed, and
  // starts no drag when it finds no such element.
  return (
    <div
      ref={takePanel}
      // Drag and drop scrolls it by this name.
      id={content === 'library' ? 'mobile-leftnav-list' : undefined}
      className={classNames(
        'MobileLeftnavList MobileLeftnavList--android floating',
        hasInset && 'MobileLeftnavList--inset',
      )}
      tabIndex={-1}
    >
      {content === 'loading' && <Loading className="MobileLeftnavList__loading" details="Tandro" />}
      {(content === 'loggedOut' || content === 'noContent') && <MobileLeftnavEmptySpace type={content} />}
      {content === 'library' && <Library />}
    </div>
  )
})

function Library() {
  const isEditMode = useLeftnavEditMode()
  // The team's tag comes first. Who has none gets a tag of their own, so the row of a user `tomas`
  // leads to `board/content/user/tomas/tag/global.annotated`.
  const annotatedId = getEnterpriseAnnotatedTagId() ?? buildUserStreamId('tag', TagLabels.annotated)

  function addContent() {
    // Not awaited: the drawer closes at once, while the page is still being opened.
    void corvane.service('tabsManager').askOpenPage('discover')
    corvane.service('mobileleftnav').close()
  }

  // The order of the sections matters to the arrow keys, which look for the next place in document
  // order. Team folders stand above the personal ones, so the first personal folder moves up into
  // the team's list, and the last team folder moves down into the personal one.
  return (
    <>
      <div className="MobileLeftnavList__edit">
        <Button
          importance="tertiary"
          label={isEditMode ? 'Done' : 'Edit'}
          size="small"
          onClick={() => corvane.service('mobileleftnav').toggleEdit()}
        />
      </div>
      <MobileLeftnavListRow iconComponent={Today} linkUri="my">
        Today
      </MobileLeftnavListRow>
      <LeftnavReadLaterRow />
      <MobileLeftnavListRow iconComponent={Annotated} linkUri={streamIdToUri(annotatedId)}>
        Annotated
      </MobileLeftnavListRow>
      <MobileLeftnavListRow iconComponent={AI} linkUri="ai">
        Tandro AI
      </MobileLeftnavListRow>
      <MobileLeftnavListRow iconComponent={Premium} linkUri="support">
        Premium
      </MobileLeftnavListRow>

      <LibraryFailures>
        <LeftnavFavoritesSection />
        <LeftnavPrioritiesSection />
        <LeftnavTeamCollectionsSection />
        <LeftnavTeamBoardsSection />
        <LeftnavPersonalCollectionsSection />
        <LeftnavPersonalBoardsSection />
      </LibraryFailures>

      <div className="MobileLeftnavList__add-content">
        <Button
          fullWidth
          disabled={isEditMode}
          importance="secondary"
          label="Add content"
          size="xlarge"
          onClick={addContent}
        />
      </div>

      <MobileLeftnavListRow
        iconComponent={History}
        linkUri={streamIdToUri(buildUserStreamId('tag', TagLabels.read))}
      >
        Recently Read
      </MobileLeftnavListRow>
      <LeftnavThemeRow />
      <MobileLeftnavListRow iconComponent={Integrations} linkUri="integrations">
        Integrations
      </MobileLeftnavListRow>
      <MobileLeftnavListRow iconComponent={Feed} linkUri={blogStreamUri}>
        Blog
      </MobileLeftnavListRow>
      <MobileLeftnavListRow iconComponent={Settings} linkUri="settings">
        Settings
      </MobileLeftnavListRow>
      <MobileLeftnavListRow iconComponent={Logout} onClick={logOut}>
        Logout
      </MobileLeftnavListRow>
      <Profile />
      <div className="MobileLeftnavList__version">Version {clientVersion}</div>
    </>
  )
}

/**
 * Reads the profile and the session while rendering and subscribes to neither, so a change shows
 * at the next render.
 */
function Profile() {
  const profile = corvane.service('profile').getUserInfo()
  // Undefined when no session is stored; both describing functions are then called without a
  // provider.
  const provider = SessionCache.load()?.provider
  // The avatar's `||` also passes over an empty picture address and goes on to the cover's
  // picture, which may be missing as well.
  return (
    <div className="MobileLeftnavList__profile">
      <Avatar url={profile.picture || profile.cover?.picture} iconSize={28} />
      <div className="MobileLeftnavList__account">
        <div className="MobileLeftnavList__identity">{describeIdentity(profile, provider)}</div>
        {describeSignIn(profile, provider)}
      </div>
    </div>
  )
}

/**
 * React calls this with the element when the panel is mounted and with null when it goes, so the
 * service doesn't keep a panel that has left the page. It stands outside the component to remain
 * the same function: one made anew at each render would be called with null and the element again
 * each time.
 */
function takePanel(panel: HTMLDivElement | null) {
  corvane.service('mobileleftnav')._mobileLeftnavListEl = panel
}
