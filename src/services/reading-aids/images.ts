import { KeptAnswers } from '../../core/base/kept-answers'
import { Observable } from '../../core/base/observable'
import { forceHttps, isSecureUrl } from '../../model/address/secure-url'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryVisual } from '../../model/entry/entry-visual'
import type { EntryLayout, MobileEntryLayout } from '../../model/preferences/entry-layouts'
import { getEdgeCacheUrl, getResizedUrl, isSmallEnough, type Size } from './picture-sizes'
import { getPlaceholderPicture } from './placeholder-pictures'

/** Where a picture is drawn. */
export interface PictureBox {
  layout: EntryLayout | MobileEntryLayout
  /** In pixels of the page. Without them the picture comes in its own size. */
  width?: number
  height?: number
  /** The value of the theme's preference. */
  theme?: string
}

/** The right picture in the right size. */
export class Images extends Observable {
  private readonly secureUrls = new KeptAnswers<Record<string, string>>()

  async askRefresh(): Promise<void> {
    this.secureUrls.clear()
  }

  /** The address of the picture that stands for an article, or of one that stands in for it. */
  getBestVisual(entry: JSONEntry, { layout, theme = '', ...box }: PictureBox): string | undefined {
    const url = entry.metadata.noVisual ? undefined : fitVisual(entry, pickBestVisual(entry), readSize(box))
    const isDark = ['theme.dark', 'black'].includes(theme)
    return url ?? getPlaceholderPicture(entry, { layout, isDark })
  }

  /** The same over a secure connection. */
  async askSecureVisualUrl(entry: JSONEntry, box: PictureBox): Promise<string | undefined> {
    const url = this.getBestVisual(entry, box)
    if (!url || isSecureUrl(url)) return url
    try {
      return await this.secureUrls.ask(url, () => loadPicture(forceHttps(url)))
    } catch {
      // Not every publisher has one. The image service has.
      const size = readSize(box)
      return size && getResizedUrl(entry, url, size)
    }
  }
}

function readSize({ width, height }: Partial<Size>): Size | undefined {
  return width && height ? { width, height } : undefined
}

function pickBestVisual(entry: JSONEntry): EntryVisual | undefined {
  const featured = entry.getFeaturedVisual()
  if (featured) return featured
  const { firstVisual } = entry.metadata
  if (firstVisual && (firstVisual.featured || isLarge(firstVisual))) return firstVisual
  return entry.listContentVisuals().toSorted((a, b) => (b.width ?? 100) - (a.width ?? 100))[0]
}

/** As far as its size is known. */
function isLarge({ width, height }: EntryVisual): boolean {
  return (!width || width > 200) && (!height || height > 160)
}

function fitVisual(entry: JSONEntry, visual: EntryVisual | undefined, box?: Size): string | undefined {
  if (visual?.edgeCacheUrl && (visual.expirationDate ?? 0) > Date.now()) {
    return box ? getEdgeCacheUrl(visual, box) : visual.edgeCacheUrl
  }
  if (!box) return visual?.url
  if (!visual) {
    const hasPicturePage = entry.isPartialContent() && entry.getBestAlternateLink()
    return hasPicturePage ? getResizedUrl(entry, undefined, box) : undefined
  }
  const { url = '' } = visual
  // Moving pictures would stand still, and drawings are sharp in any size.
  const isFixed = /^data:|\.(gif|svg)$/.test(url)
  return isFixed || isSmallEnough(visual, box) ? url : getResizedUrl(entry, url, box)
}

/** Answers its address when it is there. */
async function loadPicture(url: string): Promise<string> {
  const picture = new Image()
  picture.src = url
  await picture.decode()
  return url
}
