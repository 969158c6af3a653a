import { useState } from 'react'
import { tellWhenSlow } from '../../core/base/tell-when-slow'
import { Button } from '../../ui/kit/base/Button'

interface FollowStreamButtonProps {
  askFollow: () => Promise<unknown>
  /** Else it ends the list. */
  isInHeader?: boolean
}

/** For what the team shares. It goes once the page has heard that the stream is followed. */
export function FollowStreamButton({ askFollow, isInHeader = false }: FollowStreamButtonProps) {
  const [isFollowing, setIsFollowing] = useState(false)
  const follow = async () => {
    setIsFollowing(true)
    try {
      await tellWhenSlow(askFollow())
    } catch (error) {
      setIsFollowing(false)
      corvane.service('toast').showError(error)
    }
  }
  const look = isInHeader ? ({ color: 'accent', importance: 'tertiary' } as const) : { fullWidth: true }
  return <Button {...look} label="Follow" loading={isFollowing} onClick={follow} />
}
