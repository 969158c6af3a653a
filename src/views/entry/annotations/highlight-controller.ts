import type { ReactNode } from 'react'
import { Observable } from '../../../core/base/observable'
import { unbuilt } from '../../../core/base/unbuilt'
import type { JSONEntry } from '../../../model/entry/entry'

/** Something to show at the end of a highlight. */
export interface HighlightMarker {
  id: string
  container: HTMLElement
  element: ReactNode
}

interface HighlightEvents {
  onHighlightsChanged: []
}

/** Draws the highlights of the user and of the assistant over the text of an article, and makes new ones. */
export class HighlightController extends Observable<HighlightEvents> {
  constructor(entry: JSONEntry, parentElement: HTMLElement, contextStream?: string) {
    super()
    unbuilt(entry, parentElement, contextStream)
  }

  subscribe(onHighlightsChanged: () => void): () => void {
    const observer = { onHighlightsChanged }
    this.registerObserver(observer)
    return () => this.unregisterObserver(observer)
  }

  /** The same list until it changes. */
  getMarkers(): readonly HighlightMarker[] {
    return unbuilt<HighlightMarker[] | undefined>() ?? []
  }

  /** Keeps what is selected. */
  async add(): Promise<void> {
    unbuilt()
  }

  async delete(annotationId: string): Promise<void> {
    unbuilt(annotationId)
  }

  isHighlightable(): boolean {
    return unbuilt<boolean | undefined>() ?? false
  }

  /** Draws all anew. */
  async render(): Promise<void> {
    unbuilt()
  }
}
