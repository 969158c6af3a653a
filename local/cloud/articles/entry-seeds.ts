import type { PaletteName } from '../pictures/colours.ts'
import { hash, pick } from '../pictures/random.ts'
import type { SceneName } from '../pictures/scenes.ts'
import { findMentions, findTopic, type Mention } from '../resources/entity-seeds.ts'
import { looseEnds, publishers, type Source } from '../resources/source-seeds.ts'
import { type ArticleText, readArticleTexts } from './article-texts.ts'
import { looseEntries } from './loose-entries.ts'

/** An article as every reader gets it. What one of them did with it, each account knows for itself. */
export interface Entry {
  id: string
  title?: string
  published: number
  crawled: number
  language?: string
  origin: { streamId: string; title: string; htmlUrl: string }
  alternate?: { href: string; type: string }[]
  content?: { content: string; direction: 'ltr' | 'rtl' }
  summary?: { content: string; direction: 'ltr' | 'rtl' }
  visual?: { url: string; width?: number; height?: number }
  /** How much it was read, everywhere. */
  engagement?: number
  /** The stories it tells; other sources may tell them too. */
  clusters?: { id: string }[]
  entities?: Mention[]
  commonTopics?: Mention[]
  [field: string]: unknown
}

/** Two or three scenes a source, so that it is known by its pictures. */
const scenesOf: Record<PaletteName, SceneName[]> = {
  tidewright: ['waves', 'hills'],
  'lantern-street': ['city', 'tiles'],
  copperfold: ['still', 'hills', 'tiles'],
  'pallas-dispatch': ['hills', 'city'],
  'hedgerow-notes': ['leaves', 'tiles', 'hills'],
  'slow-signal': ['orbit', 'tiles'],
  'saltbox-kitchen': ['still', 'tiles'],
  ledgerline: ['tiles', 'sheets'],
}

const minute = 60_000
const hour = 60 * minute

const texts = readArticleTexts()

/** Composed once: the articles of two worlds differ in nothing but their dates. */
const written = Object.keys(publishers).flatMap((name) => {
  const ofSource = texts.filter(({ source }) => source === name)
  // Shuffled, so that a column does not come all at once.
  return ofSource.sort((one, other) => hash(one.title) - hash(other.title)).map(composeEntry)
})

/** Newest first. */
export function seedEntries(now: number): Map<string, Entry> {
  const entries = written.map(({ age, ...entry }): Entry => {
    const published = now - age
    return { ...entry, published, crawled: published + 4 * minute }
  })
  entries.push(...looseEntries(now, originOf(looseEnds)))
  entries.sort((one, other) => other.crawled - one.crawled)
  return new Map(entries.map((entry) => [entry.id, entry]))
}

/** The article whose headline begins so; seeds refer to each other by headline. */
export function findByTitle(entries: Map<string, Entry>, start: string): Entry {
  const entry = [...entries.values()].find(({ title }) => title?.startsWith(start))
  if (!entry) throw new Error(`no article begins with: ${start}`)
  return entry
}

/** Articles that say how old they are come first; the others go back four weeks, fewer and fewer a day. */
function ageOf({ title, details: { age } }: ArticleText, place: number): number {
  if (age) return Number.parseInt(age, 10) * (age.endsWith('d') ? 24 : 1) * hour + 10 * minute
  return (12 + 0.8 * place ** 2.05) * hour + (hash(title) % 50) * minute
}

function composeEntry(text: ArticleText, place: number) {
  const { source: name, title, details, paragraphs } = text
  const source = publishers[name as PaletteName]
  const slug = slugOf(title)
  const content = paragraphs.map(toHtml).join('')
  const scene = details.picture ?? pick(scenesOf[name as PaletteName], title)
  const topics = details.about?.split(', ').map(findTopic) ?? []
  return {
    // Real ids hold these characters too.
    id: `${name}/${slug}+1:0=`,
    title: escapeHtml(title),
    author: details.author,
    age: ageOf(text, place),
    language: source.language,
    origin: originOf(source),
    alternate: [{ href: `${source.website}${slug}`, type: 'text/html' }],
    summary: { content: escapeHtml(details.summary ?? paragraphs[0] ?? ''), direction: 'ltr' as const },
    content: { content, direction: 'ltr' as const },
    visual:
      scene === 'none'
        ? undefined
        : { url: `local-cloud:/pictures/articles/${name}/${scene}/${slug}.svg`, width: 640, height: 400 },
    engagement: Number(details.popularity ?? hash(title) % 400),
    clusters: details.story ? [{ id: `topic/f/meme/${details.story}` }] : undefined,
    commonTopics: topics.map((topic) => ({ ...topic, salienceLevel: 'about' as const })),
    entities: findMentions(`${title} ${paragraphs.join(' ')}`),
  }
}

function originOf({ id, title, website }: Source): Entry['origin'] {
  return { streamId: id, title, htmlUrl: website }
}

function slugOf(title: string): string {
  return title
    .toLowerCase()
    .replace(/’/g, '')
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')
}

function toHtml(paragraph: string): string {
  const text = escapeHtml(paragraph.replace(/^(##|>) /, '')).replace(/\*\*(.+?)\*\*/g, '<strong>$1</strong>')
  if (paragraph.startsWith('## ')) return `<h2>${text}</h2>`
  if (paragraph.startsWith('> ')) return `<blockquote><p>${text}</p></blockquote>`
  return `<p>${text}</p>`
}

function escapeHtml(text: string): string {
  return text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;')
}
