import { useAsked } from '../../../core/base/service-hooks'
import { pageRoute } from '../../../model/address/page-route'
import type { CollectionJson } from '../../../model/library/collection'
import { Add, Check, Icon } from '../../icons'
import { Button, type ButtonProps } from '../../kit/base/Button'

interface FollowSourceButtonProps extends Pick<ButtonProps, 'className' | 'importance'> {
  feedId: string
  /** The title that the user has given to the source. Without it, the source keeps that of its publisher. */
  feedTitle?: string
  hideIcons?: boolean
  label?: string
  /** Of the source, read aloud where the button has no label. */
  name?: string
  onSourceFollowed?: (feedId: string, folder: CollectionJson) => void
  /** The source goes into one folder only. */
  singleSelection?: boolean
}

/** Leads to the page on which a source gets its folders, also when it has some already. */
export function FollowSourceButton({
  className,
  feedId,
  feedTitle,
  hideIcons = false,
  importance = 'tertiary',
  label = '',
  name = '',
  onSourceFollowed = () => {},
  singleSelection = false,
}: FollowSourceButtonProps) {
  const { answer: isFollowed = false } = useAsked(
    () => corvane.service('feeds').askIsSubscribed(feedId),
    { enterprisecollections: ['onCollectionsChanged'], personalcollections: ['onCollectionsChanged'] },
    feedId,
  )

  function follow() {
    if (!corvane.getUserId())
      return corvane.service('auth').startFlow('signup', pageRoute('subscription', feedId))
    const props = { feedTitle, onSourceFollowed, singleSelection }
    void corvane
      .service('tabsManager')
      .askOpenNewPage(pageRoute('followFeed', feedId), { props, helperPage: true })
  }

  return (
    <Button
      className={className}
      importance={importance}
      label={label}
      aria-label={label ? undefined : `${isFollowed ? 'Following' : 'Follow'} ${name}`.trim()}
      iconStart={
        hideIcons ? undefined : (
          <Icon glyph={isFollowed ? Check : Add} color={importance === 'primary' ? 'lightest' : 'accent'} />
        )
      }
      onClick={(event) => {
        event.stopPropagation()
        follow()
      }}
    />
  )
}
