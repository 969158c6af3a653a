import type { Annotation as AnnotationJson } from '../../../src/model/entry/entry-json'
import { type Entry, findByTitle } from '../articles/entry-seeds.ts'

/** A note or a highlight. Members of a team see each other's. */
export interface Annotation extends AnnotationJson {
  entryId: string
  /** An account. */
  author: string
  created: number
}

const minute = 60_000

export function seedAnnotations(now: number, articles: Map<string, Entry>): Map<string, Annotation> {
  const { id: entryId, content } = findByTitle(articles, 'The last tram of the evening')
  const text = content?.content?.replace(/<[^>]+>/g, '') ?? ''
  const highlight = (passage: string) => {
    const start = text.indexOf(passage)
    return { highlight: { start, end: start + passage.length, text: passage, version: 1 as const } }
  }
  const annotations = [
    { author: 'ada', age: 125, ...highlight('Nine people step in, all of them smelling of yeast.') },
    { author: 'ada', age: 123, ...highlight('Eleven minutes cost the city less than one new bench.') },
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
  ]
  return new Map(
    annotations.map(({ age, ...annotation }, place) => {
      const id = `tram-${place}`
      const created = now - age * minute
      return [id, { id, entryId, created, emailMentions: [], slackMentions: [], ...annotation }]
    }),
  )
}
