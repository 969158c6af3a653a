/*
 * Loads the Lottie player on demand, draws the animation into a button and toggles it on each
 * activation. One effect owns the player's instance for the current path; the other brings it in
 * line with isPlaying, whichever of the two changes.
 */
import type { AnimationItem } from 'lottie-web'
import { useEffect, useRef, useState } from 'react'
import { prefersReducedMotion } from '../../motion/reduced-motion'
import { classNames } from '../base/class-names'
import { MockButton, type MockButtonProps } from '../base/MockButton'
import styles from './LottieAnimation.module.css'

interface LottieAnimationProps extends Pick<MockButtonProps, 'className' | 'onClick'> {
  /** The address of the animation's data. */
  path: string
}

/** A drawing that moves until it is tapped. The player's code is loaded with the first one. */
export function LottieAnimation({ className, onClick, path }: LottieAnimationProps) {
  const containerRef = useRef<HTMLElement>(null)
  const [animation, setAnimation] = useState<AnimationItem>()
  // Someone who prefers reduced motion starts with a paused drawing and can still play it.
  const [isPlaying, setIsPlaying] = useState(() => !prefersReducedMotion())

  useEffect(() => {
    const container = containerRef.current
    // The import may finish after the unmount or a change of path. Without this flag an animation
    // would then be created that no cleanup destroys.
    let hasLeft = false
    let loaded: AnimationItem | undefined
    void import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      if (hasLeft || !container) return
      loaded = lottie.loadAnimation({
        container,
        path,
        loop: true,
        autoplay: false,
        rendererSettings: { preserveAspectRatio: 'xMidYMid slice' },
      })
      setAnimation(loaded)
    })
    return () => {
      hasLeft = true
      loaded?.destroy()
    }
  }, [path])

  // Autoplay is off, so playing starts here, once the loaded animation is in the state. A click
  // made before that is kept in isPlaying and applied then.
  useEffect(() => {
    if (isPlaying) animation?.play()
    else animation?.pause()
  }, [animation, isPlaying])

  return (
    <MockButton
      ref={containerRef}
      importance="secondary"
      activationKey=" "
      aria-label={isPlaying ? 'Pause the animation' : 'Play the animation'}
      className={classNames(styles.animation, className)}
      onClick={(event) => {
        setIsPlaying(!isPlaying)
        onClick?.(event)
      }}
    />
  )
}
