import type { JSONEntry } from '../../../model/entry/entry'
import { NoContent } from '../../../model/entry/entry-content'
import { isYouTubeFeed } from '../../../model/library/youtube'
import type { TextOptions } from '../../entry/content/article-html'
import { FilmFrame } from '../../entry/content/FilmFrame'
import { PreparedText } from '../../entry/content/PreparedText'
import { prepareArticle } from '../../entry/content/prepare-article'
import { YouTubeFeedRenderer } from '../../entry/content/YouTubeFeedRenderer'
import { WideInlineEntity } from '../metadata/WideInlineEntity'
import { AudioEnclosure, OutsidePictures, VideoEnclosure } from './enclosures'
import { findVimeoFilm } from './vimeo-film'

interface TextContentProps extends TextOptions {
  entry: JSONEntry
  /** Of the column, in px. */
  maxWidth: number
}

/** The text of an article and what is attached to it, or the film that the article is. */
export function TextContent({ entry, ...options }: TextContentProps) {
  const text = <PreparedText prepare={() => prepareArticle(entry, { ...options, Name: WideInlineEntity })} />
  if (isYouTubeFeed(entry.feedId) && entry.metadata.youtube) {
    const content = entry.getContent(options)
    // The text of some is the same film again.
    const hasText = content !== NoContent && !content.includes('<iframe')
    return (
      <>
        <YouTubeFeedRenderer entry={entry} />
        {hasText && text}
      </>
    )
  }
  const vimeoFilm = findVimeoFilm(entry)
  if (vimeoFilm) return <FilmFrame src={vimeoFilm} title={entry.getTitle()} />
  return (
    <>
      <VideoEnclosure entry={entry} />
      <AudioEnclosure entry={entry} />
      <OutsidePictures entry={entry} />
      {text}
    </>
  )
}
