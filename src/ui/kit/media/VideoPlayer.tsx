import { type ComponentType, useEffect, useState } from 'react'
import type { ReactPlayerProps } from 'react-player/types'
import styles from './VideoPlayer.module.css'

interface VideoPlayerProps {
  allowFullscreen: boolean
  playing?: boolean
  src: string
}

/** Fills its place with the player that fits the address. It comes with the first video shown. */
export function VideoPlayer({ allowFullscreen, playing = false, src }: VideoPlayerProps) {
  const [Player, setPlayer] = useState<ComponentType<ReactPlayerProps>>()

  useEffect(() => {
    void import('react-player').then(({ default: loaded }) => setPlayer(() => loaded))
  }, [])

  return (
    <div className={styles.player}>
      {Player && (
        <Player
          src={src}
          controls
          playing={playing}
          width="100%"
          height="100%"
          config={{
            vimeo: { colors: ['000000', '00ADEF', 'FFFFFF', 'FFFFFF'], fullscreen: allowFullscreen },
            youtube: { referrerpolicy: 'strict-origin-when-cross-origin' },
          }}
        />
      )}
    </div>
  )
}
