/*
 * Draws the media that come with an article beside its text: a video player, an audio player with
 * a download link, and pictures from outside the body. Each component takes the entry, picks what
 * it needs from it and draws nothing if there is none.
 */
import type { JSONEntry } from '../../../model/entry/entry'
import { isAutoTranslationEnabled } from '../../../model/language/translation'
import { formatCompactNumber } from '../../../model/text/compact-number'
import { Link } from '../../../ui/kit/base/Link'
import { FeaturedPicture } from '../../entry/content/FeaturedPicture'

/** In bytes. Smaller ones are no films. */
const LARGEST_PREVIEW = 512_000

/**
 * A video whose length is missing or 0 is still shown, since its size is unknown. One of exactly
 * 512,000 bytes is not.
 */
export function VideoEnclosure({ entry }: { entry: JSONEntry }) {
  const video = entry.getEnclosure('video')
  if (!video || (video.length && video.length <= LARGEST_PREVIEW)) return null
  return (
    // biome-ignore lint/a11y/useMediaCaption: publishers give none
    <video controls playsInline preload="none" width={580} height={363}>
      <source src={video.href} type={video.type} />
    </video>
  )
}

/**
 * The size appears only from one full megabyte on.
 */
export function AudioEnclosure({ entry }: { entry: JSONEntry }) {
  const audio = entry.getEnclosure('audio')
  if (!audio) return null
  // Rounded down in steps of 1024: 5,000,000 bytes are 4.77, shown as 4. A missing length counts
  // as 0, which hides the size.
  const megabytes = Math.floor((audio.length ?? 0) / 1024 / 1024)
  return (
    <div className="ArticleText__sound">
      {/* biome-ignore lint/a11y/useMediaCaption: publishers give none */}
      <audio controls preload="none" src={audio.href} />
      <div>
        <Link href={audio.href} newWindow>
          download
        </Link>{' '}
        {megabytes > 0 && `(size: ${formatCompactNumber(megabytes)} MB)`}
      </div>
    </div>
  )
}

/** Stand for an article that has no pictures of its own. */
export function OutsidePictures({ entry }: { entry: JSONEntry }) {
  // Pictures in the body would make these superfluous, and articles in a language that is
  // translated automatically get none here either.
  if (entry.includesInlinedMedia() || isAutoTranslationEnabled(entry.jsonInfo.language)) return null
  // For this source all enclosures are shown as pictures. If it has none, or for other sources,
  // the single external visual is used.
  const enclosures = entry.getSource() === 'reddit' ? entry.getEnclosures() : []
  const visual = entry.getExternalVisual()
  const visuals = enclosures.length > 0 ? enclosures.map((url) => ({ url })) : visual ? [visual] : []
  return visuals.map((visual) => <FeaturedPicture key={visual.url} visual={visual} />)
}
