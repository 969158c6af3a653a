import { type ComponentType, createElement, type ReactNode } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { getEntryCollectionId } from '../../../model/entry/entry-labels'
import { VideoEmbed } from '../../../ui/kit/media/VideoEmbed'
import { PlainTable } from '../../../ui/kit/table/PlainTable'
import { MobileEntryMetadata } from '../../article/MobileEntryMetadata'
import type { InlineEntityProps } from './InlineEntity'
import { visitWebsite } from './visit-website'

/** A part of the app within an article. */
export interface Inset {
  place: Element
  content: ReactNode
}

/** In px. */
const LEAST_COLUMN = 150
/** A browser needs seconds to lay out thousands of the kit's cells beside each other. */
const MOST_COLUMNS = 100

/** One within another belongs to its words. */
const name = '.InlineEntityWrapper:not(.InlineEntityWrapper *)'

/** Draws the name of a company, threat or technique. */
export type NameComponent = ComponentType<InlineEntityProps & { isVisible: boolean }>

/** Makes room for parts of the app in the place of what is marked for them. */
export function takeInsets(article: ParentNode, entry: JSONEntry, Name: NameComponent): Inset[] {
  return [
    ...takeMentions(article, entry, Name),
    ...takeVideos(article),
    ...takeTables(article),
    ...takeHeader(article, entry),
  ]
}

function takeMentions(article: ParentNode, entry: JSONEntry, Name: NameComponent): Inset[] {
  const streamId = getEntryCollectionId(entry)
  return [...article.querySelectorAll<HTMLElement>(name)].map((place) => ({
    place,
    content: (
      <Name
        entityId={place.dataset.entityId ?? ''}
        entry={entry}
        isVisible={place.dataset.visibility === 'on'}
        streamId={streamId}
      >
        {adopt('span', place)}
      </Name>
    ),
  }))
}

function takeVideos(article: ParentNode): Inset[] {
  return [...article.querySelectorAll<HTMLElement>('.rarozare-video')].map((place) => {
    place.replaceChildren()
    return { place, content: <VideoEmbed url={place.dataset.video ?? ''} /> }
  })
}

function takeTables(article: ParentNode): Inset[] {
  return [...article.querySelectorAll<HTMLTableElement>('.rarozare-table > table')].flatMap((table) => {
    const columns = countColumns(table)
    if (columns > MOST_COLUMNS) {
      table.parentElement?.classList.replace('rarozare-table', 'ArticleBody__wide')
      return []
    }
    const place = document.createElement('div')
    // The kit's table gives all columns the same width, however narrow that is.
    place.style.minWidth = `${LEAST_COLUMN * columns}px`
    table.replaceWith(place)
    return {
      place,
      content: (
        <PlainTable className="DefaultRenderer__tandro-table" fullWidth>
          {[...table.children].map((part, place) => adopt(part.tagName.toLowerCase(), part, place))}
        </PlainTable>
      ),
    }
  })
}

function countColumns({ rows }: HTMLTableElement): number {
  const widths = [...rows].map(({ cells }) => [...cells].reduce((sum, { colSpan }) => sum + colSpan, 0))
  return widths.reduce((most, width) => Math.max(most, width), 0)
}

/** A publisher's own header gets the article's title, and the metadata below it. */
function takeHeader(article: ParentNode, entry: JSONEntry): Inset[] {
  const header = article.querySelector('.rarozare-header')
  if (!header) return []
  const title = header.querySelector<HTMLElement>('.rarozare-header__title')
  if (title) {
    title.textContent = entry.getTitle()
    title.addEventListener('click', () => visitWebsite(entry))
  }
  const place = document.createElement('div')
  place.className = 'rarozare-header__metadata'
  header.append(place)
  return [{ place, content: <MobileEntryMetadata entry={entry} hideBoardLabel layout="fullArticle" /> }]
}

/** Moves the children of an article's element into a React element. */
function adopt(tagName: string, element: Element, key = 0) {
  const nodes = [...element.childNodes]
  element.replaceChildren()
  return createElement(tagName, { key, ref: (adopter: Element | null) => adopter?.append(...nodes) })
}
