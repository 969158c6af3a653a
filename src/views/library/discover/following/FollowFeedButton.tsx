/*
 * Connects the folder button with the services. It asks whether the source is followed and which
 * topics it has, which gives the label, the color and the names suggested for a new folder.
 * `changeOpen` guards and prepares the menu, and `toggle` adds the source to the chosen folder or
 * removes it. Adding closes the menu, while removing leaves it open for further changes.
 */
import { useState } from 'react'
import { useAsked } from '../../../../core/base/service-hooks'
import { pageRoute } from '../../../../model/address/page-route'
import type { CollectionJson } from '../../../../model/library/collection'
import { isGoogleAlertUrl } from '../../../../model/library/google-alerts'
import { isGoogleNewsUrl } from '../../../../model/library/google-news'
import { capitalize } from '../../../../model/text/letter-case'
import { classNames } from '../../../../ui/kit/base/class-names'
import { folderOccasions } from '../../shared/folder-occasions'
import { CollectionButton } from './CollectionButton'

interface FollowFeedButtonProps {
  feedId: string
  /** Called when the picker opens, and again when it closes. */
  onCollectionPickerOpened?: (feedId: string) => void
  /**
   * Called after the source was added to a folder, not after it was removed from one.
   */
  onSourceFollowed?: (feedId: string, folder: CollectionJson) => void
  size?: 'medium' | 'small'
}

/** Follows a source in a folder without leaving the page. */
export function FollowFeedButton({
  feedId,
  onCollectionPickerOpened,
  onSourceFollowed,
  size = 'medium',
}: FollowFeedButtonProps) {
  // If this fails, the button stops loading and reads "Follow", as it does for a source that isn't
  // followed.
  const { answer, error } = useAsked(() => askAbout(feedId), folderOccasions, feedId)
  const [isOpen, setIsOpen] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [isGoogleFeedLoading, setIsGoogleFeedLoading] = useState(false)

  function changeOpen(willOpen: boolean) {
    // Without a user, the menu stays closed and `onCollectionPickerOpened` isn't called. The
    // sign-up gets the route of this source instead.
    if (!corvane.getUserId()) {
      return corvane.service('auth').startFlow('signup', pageRoute('subscription', feedId))
    }
    // Not awaited, so the menu opens at once and shows its waiting notice until the articles were
    // asked for.
    if (willOpen && (isGoogleNewsUrl(feedId) || isGoogleAlertUrl(feedId))) void askFirstArticles()
    setIsOpen(willOpen)
    onCollectionPickerOpened?.(feedId)
  }

  /** The cloud only knows the source once somebody has asked for its articles. */
  async function askFirstArticles() {
    setIsGoogleFeedLoading(true)
    try {
      await corvane.service('feeds').askRecentEntries(feedId)
    } catch (error) {
      // Not shown to the user, who gets the list of folders all the same.
      console.warn('a keyword is followed without its first articles', error)
    }
    setIsGoogleFeedLoading(false)
  }

  async function toggle(folder: CollectionJson) {
    const collections = corvane.service('collections')
    setIsBusy(true)
    try {
      // The list in the folder that was passed in decides the direction. A folder without `feeds`,
      // or with an empty list, takes the path that adds.
      if (folder.feeds?.some(({ id }) => id === feedId)) await collections.askRemoveFeed(folder.id, feedId)
      else {
        const feed = await corvane.service('feeds').askMetadata(feedId)
        await collections.askAddFeed(folder.id, { id: feedId, title: feed?.title })
        // Comes after the source was stored, so a failed request isn't reported as a follow.
        onSourceFollowed?.(feedId, folder)
        setIsOpen(false)
      }
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    setIsBusy(false)
  }

  return (
    <CollectionButton
      className={classNames('FollowFeedButton', size === 'small' && 'FollowFeedButton--small')}
      collectionNameSuggestions={answer?.topics}
      color={answer?.isFollowing ? undefined : 'accent'}
      feedId={feedId}
      hoverLabel={answer?.isFollowing ? 'Edit' : undefined}
      isGoogleFeedLoading={isGoogleFeedLoading}
      isLoading={isBusy || !(answer || error)}
      isOpen={isOpen}
      label={answer?.isFollowing ? 'Following' : 'Follow'}
      onOpenChange={changeOpen}
      onSelect={toggle}
      size={size}
    />
  )
}

async function askAbout(feedId: string) {
  const feeds = corvane.service('feeds')
  // The lookup gives undefined for a source that isn't followed. If either request fails, the
  // whole answer is missing.
  const [followed, feed] = await Promise.all([feeds.askLookupFeed(feedId), feeds.askMetadata(feedId)])
  return { isFollowing: followed !== undefined, topics: feed?.topics?.map(capitalize) }
}
