/*
 * Seeds the notes and highlights that lie on three articles. Each is written with its age in
 * minutes, and seedAnnotations turns that into a time before now and adds what the short form
 * leaves out. Highlights are located in the article's own text by highlight, so a passage that no
 * longer occurs there stops the seeding with an error.
 */
import type { Annotation as AnnotationJson } from '../../../src/model/entry/entry-json'
import { Durations } from '../../../src/model/time/durations.ts'
import { type Entry, findByTitle } from '../articles/entry-seeds.ts'

/** A note or a highlight. Members of a team see each other's. */
export interface Annotation extends AnnotationJson {
  entryId: string
  /** An account. */
  author: string
  /**
   * In milliseconds, like the now that it is counted back from.
   */
  created: number
}

const { minute } = Durations

export function seedAnnotations(now: number, articles: Map<string, Entry>): Map<string, Annotation> {
  const tram = findByTitle(articles, 'The last tram of the evening')
  const night = findByTitle(articles, 'The city that works while you sleep')
  const notebook = findByTitle(articles, 'Two harbours, one notebook')
  const annotations = [
    {
      author: 'ada',
      age: 125,
      ...highlight(tram, 'Nine people step in, all of them smelling of yeast.'),
    },
    {
      author: 'ada',
      age: 123,
      ...highlight(tram, 'Eleven minutes cost the city less than one new bench.'),
    },
    {
      author: 'ada',
      age: 121,
      comment: 'Could we ask the ferry people to try this? +jonas@halyard.example',
      emailMentions: ['jonas@halyard.example'],
    },
    {
      author: 'mira',
      age: 12,
      comment: 'Yes. Their last boat leaves nine minutes before the hospital shift ends.',
    },
    {
      author: 'mira',
      age: 300,
      ...highlight(night, 'After midnight people ask fewer questions, or perhaps they ask the right ones.'),
    },
    // From a name into a link, within a link, and over a name alone.
    {
      author: 'ada',
      age: 9000,
      ...highlight(notebook, 'Corrie have shared a crane for thirty years, and a notebook'),
    },
    { author: 'ada', age: 8999, ...highlight(notebook, 'what the other owes') },
    { author: 'ada', age: 8998, ...highlight(notebook, 'clerks of the Orrin Transit Office keep it') },
  ]
  return new Map(
    annotations.map(({ age, ...annotation }, place) => {
      // Numbered by place in the list, so an annotation put in the middle shifts the ids of those
      // after it.
      const id = `note-${place}`
      const created = now - age * minute
      // The defaults come before the spread. A highlight brings its own entryId and overrides the
      // one here, while a plain comment has none and so lands on the tram article.
      return [id, { id, entryId: tram.id, created, emailMentions: [], slackMentions: [], ...annotation }]
    }),
  )
}

/** Counted over the text of the article, without its markup. */
function highlight({ id, content }: Entry, passage: string) {
  // Tags are cut out before counting, and end is exclusive: a passage of 19 characters that starts
  // at 100 ends at 119. An article without content counts as not found.
  const start = content?.content?.replace(/<[^>]+>/g, '').indexOf(passage) ?? -1
  if (start < 0) throw new Error(`not in the article: ${passage}`)
  return { entryId: id, highlight: { start, end: start + passage.length, text: passage, version: 1 } }
}
