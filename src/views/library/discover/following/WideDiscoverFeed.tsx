/*
 * Adds buttons to the card of a source and remembers where it was followed. After a source was
 * added, the folder's id is stored under `LastFolderKey`, from which `CollectionPicker` takes its
 * suggestion the next time it is mounted.
 */
import type { ComponentProps } from 'react'
import { jsonLocalStorage } from '../../../../core/base/json-local-storage'
import { Button } from '../../../../ui/kit/base/Button'
import { ButtonRow } from '../../../../ui/kit/base/ButtonRow'
import { DiscoverFeed } from '../DiscoverFeed'
import { LastFolderKey } from './CollectionPicker'
import { FollowFeedButton } from './FollowFeedButton'

interface WideDiscoverFeedProps extends Omit<ComponentProps<typeof DiscoverFeed>, 'buttons' | 'isTappable'> {
  /**
   * Hides the follow button too, while `hideSimilarSourcesButton` hides just the other one.
   */
  hideButtons?: boolean
  hideSimilarSourcesButton?: boolean
  onCollectionPickerOpened?: (feedId: string) => void
  /**
   * Without this, the button for similar feeds isn't drawn.
   */
  onFeedSearch?: (feed: WideDiscoverFeedProps['feed']) => void
}

/** The card of a source on a wide screen, with buttons to follow it and to find similar ones. */
export function WideDiscoverFeed({
  hideButtons = false,
  hideSimilarSourcesButton = false,
  onCollectionPickerOpened,
  onFeedSearch,
  ...card
}: WideDiscoverFeedProps) {
  // Read without taking it out of `card`, because `DiscoverFeed` below needs it as well.
  const { feed } = card
  const buttons = (
    <ButtonRow>
      {onFeedSearch && !hideSimilarSourcesButton && (
        <Button importance="tertiary" size="small" label="Similar feeds" onClick={() => onFeedSearch(feed)} />
      )}
      <FollowFeedButton
        feedId={feed.id}
        onCollectionPickerOpened={onCollectionPickerOpened}
        onSourceFollowed={(_, folder) => jsonLocalStorage.set(LastFolderKey, folder.id)}
        size="small"
      />
    </ButtonRow>
  )
  return <DiscoverFeed {...card} buttons={hideButtons ? null : buttons} isTappable={false} />
}
