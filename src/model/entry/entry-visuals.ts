import { unbuilt } from '../../core/base/unbuilt'
import { EntryKeywords } from './entry-keywords'
import type { EntryVisual } from './entry-visual'

/** The pictures of an article. */
export class EntryVisuals extends EntryKeywords {
  /** Largest first. It is the entry's own list. */
  listContentVisuals(): EntryVisual[] {
    return unbuilt() ?? []
  }

  getFeaturedVisual(): EntryVisual | undefined {
    return unbuilt()
  }

  /** Its address. */
  suggestVisual(): string | undefined {
    return unbuilt()
  }

  /** All pictures, those that are no candidates too, by address. */
  mapContentVisuals(): Map<string, EntryVisual> {
    return unbuilt() ?? new Map()
  }

  countInlinedVisuals(): number {
    return unbuilt() ?? 0
  }

  /** Whether the content shows pictures or frames. */
  includesInlinedMedia(): boolean {
    return unbuilt() ?? false
  }

  /** For sharing. */
  getExternalImageURL(): string | undefined {
    return unbuilt()
  }

  getExternalVisual(): EntryVisual | undefined {
    return unbuilt()
  }
}
