/*
 * Draws the given player in a frame and, if allowed, adds a button that opens a playing copy of it
 * in a modal. The player inside the frame stays mounted meanwhile, with its own `playing` value.
 */
import { type AriaAttributes, cloneElement, type ReactElement, useState } from 'react'
import { classNames } from '../base/class-names'
import { MockButton } from '../base/MockButton'
import { AnimateModal } from '../overlay/AnimateModal'
import { VideoModal } from '../overlay/VideoModal'
import styles from './VideoEnlarge.module.css'

interface VideoEnlargeProps extends Pick<AriaAttributes, 'aria-describedby'> {
  allowEnlarge: boolean
  className?: string
  /**
   * Only written to the `data-video` attribute; what is played is decided by `player`.
   */
  dataVideo: string
  /**
   * Has to accept `playing`, because the modal's copy is a clone with that prop set to `true`.
   */
  player: ReactElement<{ playing?: boolean }>
}

/** Holds a player in the proportion of a screen. */
export function VideoEnlarge({ allowEnlarge, className, dataVideo, player, ...aria }: VideoEnlargeProps) {
  // Counts only together with `allowEnlarge`: when that is withdrawn, the modal goes as well.
  const [isEnlarged, setIsEnlarged] = useState(false)
  return (
    <div {...aria} data-video={dataVideo} className={classNames(styles.frame, className)}>
      {player}
      {allowEnlarge && (
        <MockButton
          importance="secondary"
          aria-label="Enlarge video"
          className={styles.cover}
          onClick={() => setIsEnlarged(true)}
        />
      )}
      <AnimateModal>
        {allowEnlarge && isEnlarged && (
          <VideoModal
            player={<div className={styles.frame}>{cloneElement(player, { playing: true })}</div>}
            onClose={() => setIsEnlarged(false)}
          />
        )}
      </AnimateModal>
    </div>
  )
}
