import { getPlayerFrame, playerSandbox } from './player-frame'
import styles from './VideoPlayer.module.css'

interface VideoPlayerProps {
  allowFullscreen: boolean
  playing?: boolean
  src: string
}

/** Fills its place with the player that fits the address. */
export function VideoPlayer({ allowFullscreen, playing = false, src }: VideoPlayerProps) {
  const frame = getPlayerFrame(src, { allowFullscreen, playing })
  if (frame) {
    return (
      <iframe
        src={frame}
        title="Video"
        className={styles.player}
        allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
        allowFullScreen={allowFullscreen}
        loading="lazy"
        sandbox={playerSandbox}
        // YouTube plays only for who says where the video stands.
        referrerPolicy="strict-origin-when-cross-origin"
      />
    )
  }
  return (
    // biome-ignore lint/a11y/useMediaCaption: publishers give none
    <video src={src} className={styles.player} autoPlay={playing} controls playsInline preload="none" />
  )
}
