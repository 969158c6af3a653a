import type { EntryJson } from '../../../src/model/entry/entry-json'
import { Durations } from '../../../src/model/time/durations.ts'
import type { PaletteName } from '../pictures/colours.ts'
import { hash, pick } from '../pictures/random.ts'
import type { SceneName } from '../pictures/scenes.ts'
import { findMentions, findTopic } from '../resources/entity-seeds.ts'
import { localPapers } from '../resources/other-source-seeds.ts'
import { smallPapers } from '../resources/small-paper-seeds.ts'
import { drawbridge, originOf, productBlog, publishers, type Source } from '../resources/source-seeds.ts'
import { escapeHtml, toHtml, toPlainText } from './article-markup.ts'
import { type ArticleText, isProse, readArticleTexts } from './article-texts.ts'
import { heavyEntries } from './heavy-entries.ts'
import { insights } from './insights.ts'
import { looseEntries } from './loose-entries.ts'
import { outsideEntries } from './outside-entries.ts'
import { publisherPages } from './publisher-pages.ts'
import { townNews } from './town-news.ts'

interface Article extends EntryJson {
  /** A page that was shared has no source that can be followed. */
  origin: { streamId?: string; title: string; htmlUrl: string }
  /** How much it was read, everywhere. */
  engagement?: number
}

/** An article as every reader gets it. What one of them did with it, each account knows for itself. */
export interface Entry extends Article {
  published: number
  crawled: number
}

/** Before its world begins, an article only knows how many milliseconds old it will be. */
export interface UndatedEntry extends Article {
  age: number
}

/** Who wrote the texts, by the name of their file. */
const sources: Record<string, Source> = {
  ...publishers,
  ...localPapers,
  ...smallPapers,
  drawbridge,
  'tandro-blog': productBlog,
}

/** Two or three scenes a paper, so that it is known by its pictures. */
const scenesOf: Partial<Record<string, SceneName[]>> = {
  tidewright: ['waves', 'hills'],
  'lantern-street': ['city', 'tiles'],
  copperfold: ['still', 'hills', 'tiles'],
  'pallas-dispatch': ['hills', 'city'],
  'hedgerow-notes': ['leaves', 'tiles', 'hills'],
  'slow-signal': ['orbit', 'tiles'],
  'saltbox-kitchen': ['still', 'tiles'],
  ledgerline: ['tiles', 'sheets'],
} satisfies Record<PaletteName, SceneName[]>

const { minute } = Durations
const hour = 60 * minute

const texts = readArticleTexts()

/** Composed once: the articles of two worlds differ in nothing but their dates. */
const written = Object.keys(sources).flatMap((name) => {
  const ofSource = texts.filter(({ source }) => source === name)
  // Shuffled, so that long ones and short ones take turns.
  return ofSource.sort((one, other) => hash(one.title) - hash(other.title)).map(composeEntry)
})

export function seedEntries(now: number): Map<string, Entry> {
  const undated = [written, outsideEntries, looseEntries, publisherPages, heavyEntries, townNews].flat()
  return publishEntries(undated, now)
}

/** Newest first, together with those that are there already. One that has the id of another takes its place. */
export function publishEntries(
  undated: UndatedEntry[],
  now: number,
  known: Map<string, Entry> = new Map(),
): Map<string, Entry> {
  const entries = undated.map(({ age, ...entry }): Entry => {
    const published = Math.round(now - age)
    return { ...entry, published, crawled: published + 4 * minute }
  })
  const all = new Map([...known.values(), ...entries].map((entry) => [entry.id, entry]))
  return new Map([...all].sort(([, one], [, other]) => other.crawled - one.crawled))
}

/** The article whose headline begins so; seeds refer to each other by headline. */
export function findByTitle(entries: Map<string, Entry>, start: string): Entry {
  const entry = [...entries.values()].find(({ title }) => title?.startsWith(start))
  if (!entry) throw new Error(`no article begins with: ${start}`)
  return entry
}

function composeEntry(text: ArticleText, place: number): UndatedEntry {
  const { source: name, title, details, blocks } = text
  const source = sources[name]
  if (!source) throw new Error(`no such source: ${name}`)
  const slug = slugOf(title)
  const colours = details.colours ?? name
  const picture = (scene: string, seed: string) =>
    scene === 'photograph'
      ? `local-cloud:/pictures/photographs/${colours}/${slugOf(seed)}`
      : `local-cloud:/pictures/articles/${colours}/${scene}/${slugOf(seed)}`
  // Publishers forget the size now and then.
  const attributesOf = (scene: string, caption: string) =>
    `src="${picture(scene, caption)}"${hash(caption) % 5 === 0 ? '' : ' width="640" height="400"'}`
  const scene = details.picture ?? pick(scenesOf[name] ?? ['none'], title)
  const topics = details.about?.split(', ').map(findTopic) ?? []
  const summary = details.summary ?? toPlainText(blocks.find(isProse) ?? blocks[0] ?? '')
  return {
    // Real ids hold these characters too.
    id: `${name}/${slug}+1:0=`,
    title: escapeHtml(title),
    author: details.author,
    age: ageOf(text, place),
    language: source.language,
    origin: originOf(source),
    originId: addressOf(source, slug),
    alternate: [{ href: addressOf(source, slug), type: 'text/html' }],
    summary: { content: escapeHtml(summary), direction: 'ltr' },
    content: { content: blocks.map((block) => toHtml(block, attributesOf)).join(''), direction: 'ltr' },
    rarozare: { partial: false },
    visual: scene === 'none' ? { url: 'none' } : { url: picture(scene, title), width: 640, height: 400 },
    engagement: Number(details.popularity ?? hash(title) % 400),
    clusters: details.story ? [{ id: `topic/f/meme/${details.story}` }] : undefined,
    // What is named first, the article is most about.
    commonTopics: topics.map((topic, place) => ({
      ...topic,
      salienceLevel: 'about',
      score: 0.9 - 0.15 * place,
    })),
    entities: findMentions(`${title} ${blocks.join(' ')}`),
    ...insights[title],
  }
}

/** Articles that say how old they are come first; the others go back four weeks, fewer and fewer a day. */
function ageOf({ title, details: { age } }: ArticleText, place: number): number {
  if (age) return Number.parseInt(age, 10) * (age.endsWith('d') ? 24 : 1) * hour + 10 * minute
  return (12 + 0.8 * place ** 2.05) * hour + (hash(title) % 50) * minute
}

function addressOf({ website }: Source, slug: string): string {
  return `${website.replace(/\/$/, '')}/${slug}`
}

function slugOf(title: string): string {
  return title
    .toLowerCase()
    .replace(/’/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
}
