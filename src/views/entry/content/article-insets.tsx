import { createElement, type ReactNode } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryCollectionId } from '../../../model/entry/entry-labels'
import { VideoEmbed } from '../../../ui/kit/media/VideoEmbed'
import { PlainTable } from '../../../ui/kit/table/PlainTable'
import { InlineEntity } from './InlineEntity'

/** A part of the app within an article. */
export interface Inset {
  place: Element
  content: ReactNode
}

/** Makes room for parts of the app in the place of what is marked for them. */
export function takeInsets(article: ParentNode, entry: JSONEntry): Inset[] {
  const streamId = getEntryCollectionId(entry)
  const mentions = [...article.querySelectorAll<HTMLElement>('.InlineEntityWrapper')].map((place) => ({
    place,
    content: (
      <InlineEntity entityId={place.dataset.entityId ?? ''} entry={entry} streamId={streamId}>
        {adopt('span', place)}
      </InlineEntity>
    ),
  }))
  const videos = [...article.querySelectorAll<HTMLElement>('.rarozare-video')].map((place) => {
    place.replaceChildren()
    return { place, content: <VideoEmbed url={place.dataset.video ?? ''} /> }
  })
  const tables = [...article.querySelectorAll('.rarozare-table > table')].map((table) => {
    const place = document.createElement('div')
    table.replaceWith(place)
    return {
      place,
      content: (
        <PlainTable className="DefaultRenderer__tandro-table" fullWidth>
          {[...table.children].map((part) => adopt(part.tagName.toLowerCase(), part))}
        </PlainTable>
      ),
    }
  })
  return [...mentions, ...videos, ...tables]
}

/** Holds what an element of the article held. */
function adopt(tagName: string, element: Element) {
  const nodes = [...element.childNodes]
  element.replaceChildren()
  return createElement(tagName, { ref: (adopter: Element | null) => adopter?.append(...nodes) })
}
