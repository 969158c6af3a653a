import { settings } from '../../core/base/settings'

/** Asks for a campaign's picture as wide as it is shown, in CSS pixels, where the server can resize it. */
export function getIllustrationUrl(url: string, width: number) {
  if (!settings.resizingImageBase || !url.startsWith(settings.resizingImageBase)) return url
  const sized = new URL(url)
  sized.searchParams.set('w', String(Math.round(width * (globalThis.devicePixelRatio || 1))))
  sized.searchParams.set('auto', 'format')
  sized.searchParams.set('fit', 'max')
  return sized.href
}
