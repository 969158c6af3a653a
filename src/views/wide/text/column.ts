import { settings } from '../../../core/base/settings'
import { type Column, fitFrame } from '../../entry/content/size-media'

/** Smaller pictures are counters and ornaments. In px. */
const LEAST_SIDE = 42

/** A film without a size, in px. */
const film = { width: 647, height: 394 }

export function makeColumn(width: number): Column {
  return { width, fitFrame: fitWideFrame, fitImage }
}

/** Large pictures are as wide as the text. Others keep their size, and the text runs past small ones. */
function fitImage(
  image: HTMLImageElement,
  { width, height }: { width: number; height: number },
  maxWidth: number,
): string {
  image.classList.remove('ArticleText__full', 'ArticleText__middle', 'ArticleText__small')
  // Drawings may have no size.
  const isSized = width > 0 && height > 0
  if (isSized && Math.min(width, height) < LEAST_SIDE) {
    image.remove()
    return 'too small'
  }
  // One that is almost as wide as the text would look like a mistake.
  const size = !isSized || width > 0.95 * maxWidth ? 'full' : width > maxWidth / 3 ? 'middle' : 'small'
  image.classList.add(`ArticleText__${size}`)
  Object.assign(image.style, {
    display: size === 'small' ? 'inline' : 'block',
    width: `${size === 'full' ? maxWidth : width}px`,
    height: 'auto',
    aspectRatio: `${width} / ${height}`,
  })
  return size
}

/** Films are as wide as the text. */
function fitWideFrame(frame: HTMLIFrameElement, maxWidth: number) {
  const address = frame.dataset.src ?? frame.src
  if (!address.startsWith(settings.youTubePlayer)) return fitFrame(frame, maxWidth)
  const declared = { width: Number(frame.width), height: Number(frame.height) }
  const { width, height } = declared.width && declared.height ? declared : film
  Object.assign(frame.style, {
    display: 'block',
    width: `${maxWidth}px`,
    height: `${Math.floor((height * maxWidth) / width)}px`,
  })
}
