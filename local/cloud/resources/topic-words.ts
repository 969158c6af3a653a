import { topicCatalogue } from '../../../src/services/discover/topic-catalogue.ts'
import { smallPapers, townPapers } from './small-paper-seeds.ts'
import { drawbridge, publishers, type Source } from './source-seeds.ts'

/** Those that are recommended for a topic, the most read first. */
const sources = [...Object.values(publishers), drawbridge, ...Object.values(smallPapers), ...townPapers].sort(
  (one, other) => (other.subscribers ?? 0) - (one.subscribers ?? 0),
)

const catalogue = Object.values(topicCatalogue).flatMap((sections = []) => sections)

/** What sources call a topic, by its label and its id in any language of the app's catalogue. */
const wordsByName = new Map(
  catalogue
    .flatMap(({ topics }) => topics)
    .flatMap(({ label, topicId, visual }) =>
      [label, topicId].map((name) => [name.toLowerCase(), visual.replace(/-featured$/, '')]),
    ) as [string, string][],
)

const sourceWords = new Set(sources.flatMap(({ topics }) => topics))

/** "Wirtschaft", "経済" and "Economics" are one topic. */
export function findTopicWord(name: string): string {
  const word = name.toLowerCase()
  return sourceWords.has(word) ? word : (wordsByName.get(word) ?? word)
}

/** By any name of the topic. */
export function findSourcesAbout(name: string, locale = 'en'): Source[] {
  const word = findTopicWord(name)
  return sources.filter(({ language, topics }) => language === locale && topics.includes(word))
}

/** All topics that have a source in that language, as sources and the catalogue call them there. */
export function listTopicNames(locale = 'en'): string[] {
  const labels = catalogue
    .filter(({ language }) => language === locale)
    .flatMap(({ topics }) => topics.map(({ label }) => label.toLowerCase()))
  return [...new Set([...sourceWords, ...labels])].filter((name) => findSourcesAbout(name, locale).length > 0)
}
