import { Observable } from '../../core/base/observable'
import { unbuilt } from '../../core/base/unbuilt'
import type { JSONEntry } from '../../model/entry/entry'
import type { EntryLayout, MobileEntryLayout } from '../../model/preferences/entry-layouts'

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
  /** The address of the picture that stands for an article, or of one that stands in for it. */
  getBestVisual(entry: JSONEntry, box: PictureBox): string | undefined {
    return unbuilt(entry, box)
  }

  /** The same over a secure connection. */
  async askSecureVisualUrl(entry: JSONEntry, box: PictureBox): Promise<string | undefined> {
    return unbuilt(entry, box)
  }
}
