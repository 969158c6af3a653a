import { pageRoute } from '../../model/address/page-route'
import { classifyStreamId } from '../../model/stream/stream-id'
import { Button } from '../../ui/kit/base/Button'
import { StrongText, Text } from '../../ui/kit/base/Text'
import './header/MobileStreamFooter.css'

interface FollowFooterProps {
  streamId: string
  title?: string
}

/** Ends the list of a stream that somebody only looks at. */
export function FollowFooter({ streamId, title }: FollowFooterProps) {
  if (!title) return null
  return (
    <div className="MobileStreamFooter">
      <Text align="center" color="tertiary">
        Get <StrongText>{title}</StrongText> delivered to your Tandro
      </Text>
      <Button fullWidth label="Follow" onClick={() => void askFollow(streamId)} />
    </div>
  )
}

async function askFollow(streamId: string) {
  if (!corvane.getUserId()) return corvane.service('auth').startFlow('signup')
  const { isCategory, isEnterprise, isFeed, isTag } = classifyStreamId(streamId)
  if (isFeed) {
    const route = pageRoute('followFeed', streamId)
    return corvane.service('tabsManager').askOpenNewPage(route, { helperPage: true })
  }
  try {
    if (isEnterprise && isCategory) {
      await corvane.service('enterprisecollections').askSubscribeCollection(streamId)
    }
    if (isEnterprise && isTag) await corvane.service('enterprisetags').askSubscribeTag(streamId)
  } catch (error) {
    corvane.service('toast').showError(error)
  }
}
