/*
 * Draws the switches and menu entries that suit one stream. Each entry has its own condition, made
 * from the classified stream id, the loaded entity and the user's admin access. The switches write
 * a preference in the given context, whereas most menu entries open another page through open. The
 * removal entry just calls back, and the owner of this component takes it from there.
 */
import { pageRoute } from '../../../model/address/page-route'
import { isGoogleNewsSearchFeed } from '../../../model/library/google-news'
import { classifyStreamId } from '../../../model/stream/stream-id'
import type { PageOptions } from '../../../navigation/page-manager'
import type { PageContext } from '../../../services/preferences/preferences'
import { AI, Delete, Edit, Feed, Folder, Keyword, Remove, Team } from '../../../ui/icons'
import { FormGroup } from '../../../ui/kit/form/FormGroup'
import { Label } from '../../../ui/kit/form/Label'
import { LeftnavMenuItem } from '../shared/LeftnavMenuItem'
import { LeftnavSwitchItem } from '../shared/LeftnavSwitchItem'
import type { Entity } from './entity'
import { getRemovalWord } from './removal'
import { usePagePreference } from './use-page-preference'

interface CustomizeOptionsProps {
  context: PageContext
  entity: Entity
  isNewsletter: boolean
  /**
   * Asks for the removal and doesn't carry it out, so the click alone changes nothing.
   */
  onRemoveClick: () => void
}

export function CustomizeOptions({ context, entity, isNewsletter, onRemoveClick }: CustomizeOptionsProps) {
  const { holders, isSubscribed, label, streamId } = entity
  const { isCategory, isEnterprise, isFeed, isGlobal, isPriority, isTag } = classifyStreamId(streamId)
  const [hidesRead, setHidesRead] = usePagePreference('hideReadArticlesFilter', context)
  const [navigation, setNavigation] = usePagePreference('entryNavigation', context)
  // Any value other than 'on', a missing one included, counts as off, so the first tap then writes
  // 'on'.
  const isUnreadOnly = hidesRead === 'on'
  const opensWebsite = navigation === 'visit'

  // Renaming, updating a keyword and adding teammates depend on this. The removal entry tests
  // isGlobal alone.
  const isOwnThing = !isGlobal && !isPriority
  // A source that is only in folders of the team can be changed by admins alone.
  const isChangeable = !isFeed || holders.folders.length > 0
  const isAdmin = corvane.hasAdminBusinessAccess()

  // For example, a team folder that isn't global shows a member without admin access "Unread
  // only", "Rename", "View Feeds" and "Add teammates", and the removal entry too if isSubscribed
  // is true. An admin also gets "Train Tandro AI". A personal board has no "Unread only", because
  // that entry needs a stream that is no tag or is the team's.
  return (
    <FormGroup className="ChoiceField">
      <Label tagName="div">More options</Label>
      {(!isTag || isEnterprise) && (
        <LeftnavSwitchItem isOn={isUnreadOnly} onClick={() => setHidesRead(isUnreadOnly ? 'off' : 'on')}>
          Unread only
        </LeftnavSwitchItem>
      )}
      {isCategory && (!isEnterprise || isAdmin) && (
        <LeftnavMenuItem
          glyph={AI}
          onClick={() => open('feedLevelTrainIxo', { helperPage: true, props: { streamId } })}
        >
          Train Tandro AI
        </LeftnavMenuItem>
      )}
      {isFeed && !isNewsletter && (
        <LeftnavSwitchItem
          isOn={opensWebsite}
          onClick={() => setNavigation(opensWebsite ? 'inline' : 'visit')}
        >
          Open in website directly
        </LeftnavSwitchItem>
      )}
      {isOwnThing &&
        isChangeable &&
        (isGoogleNewsSearchFeed(streamId) ? (
          <LeftnavMenuItem
            glyph={Keyword}
            onClick={() => open(pageRoute('editKeywordAlert', streamId), { props: { title: label } })}
          >
            Update keyword
          </LeftnavMenuItem>
        ) : (
          <LeftnavMenuItem glyph={Edit} onClick={() => open(pageRoute('renameEntity', streamId))}>
            Rename
          </LeftnavMenuItem>
        ))}
      {isCategory && (
        <LeftnavMenuItem glyph={Feed} onClick={() => open(pageRoute('viewSources', streamId))}>
          View Feeds
        </LeftnavMenuItem>
      )}
      {isEnterprise && isOwnThing && (
        <LeftnavMenuItem glyph={Team} onClick={() => open(pageRoute('addToTeamEntity', streamId))}>
          Add teammates
        </LeftnavMenuItem>
      )}
      {isFeed && isSubscribed && isChangeable && (
        <LeftnavMenuItem glyph={Folder} onClick={() => open(pageRoute('followFeed', streamId))}>
          Following in...
        </LeftnavMenuItem>
      )}
      {!isGlobal && isSubscribed && isChangeable && (
        <LeftnavMenuItem danger glyph={isFeed || isEnterprise ? Remove : Delete} onClick={onRemoveClick}>
          {getRemovalWord(streamId)}
        </LeftnavMenuItem>
      )}
    </FormGroup>
  )
}

/**
 * Options that are passed replace the default as a whole and are not merged with it. The call for
 * 'editKeywordAlert' gives just props and so opens without helperPage, while the call for
 * 'feedLevelTrainIxo' has to repeat it. Inside this module the name hides the browser's
 * window.open.
 */
function open(route: string, options: PageOptions = { helperPage: true }) {
  void corvane.service('tabsManager').askOpenNewPage(route, options)
}
