import { useState } from 'react'
import { Button } from '../../../ui/kit/base/Button'

/** In the header of what the team shares. It goes once the stream is followed. */
export function FollowStreamButton({ askFollow }: { askFollow: () => Promise<unknown> }) {
  const [isFollowing, setIsFollowing] = useState(false)
  const follow = async () => {
    setIsFollowing(true)
    try {
      await askFollow()
    } catch (error) {
      corvane.service('toast').showError(error)
    }
    setIsFollowing(false)
  }
  return <Button color="accent" importance="tertiary" label="Follow" loading={isFollowing} onClick={follow} />
}
