import { classNames } from '../base/class-names'
import { ImageCaption } from '../display/ImageCaption'
import styles from './VideoEmbed.module.css'
import { VideoEnlarge } from './VideoEnlarge'
import { VideoPlayer } from './VideoPlayer'

interface VideoEmbedProps {
  /** The address of a video file, or of its page where the service has a player. */
  url: string
  /** A tap enlarges the video instead of playing it in its place. */
  allowEnlarge?: boolean
  allowFullscreen?: boolean
  autoplay?: boolean
  caption?: string
  className?: string
}

/** A video within a text. Its address comes from the text's publisher: for one that can't be played nothing is drawn. */
export function VideoEmbed({
  url,
  allowEnlarge = false,
  allowFullscreen = true,
  autoplay = false,
  caption,
  className,
}: VideoEmbedProps) {
  const source = readVideoAddress(url, allowFullscreen)
  if (!source) return null
  return (
    <ImageCaption caption={caption} className={className}>
      <VideoEnlarge
        allowEnlarge={allowEnlarge}
        className={classNames('rarozare-video', allowEnlarge && styles.enlargeable)}
        dataVideo={url}
        player={<VideoPlayer src={source} allowFullscreen={allowFullscreen} playing={autoplay} />}
      />
    </ImageCaption>
  )
}

function readVideoAddress(url: string, allowFullscreen: boolean) {
  try {
    const address = new URL(url)
    if (!/^https?:$/.test(address.protocol)) return undefined
    if (!allowFullscreen) return url
    address.searchParams.set('fullscreen', '1')
    return address.href
  } catch {
    return undefined
  }
}
