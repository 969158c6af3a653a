import type { Layer, LayerPart, Salience, Severity } from '../../src/model/ai/layer'
import type { EntityMention, PrioritySearchTerms } from '../../src/model/entry/entry-json'
import type { Entry } from './articles/entry-seeds.ts'
import type { World } from './world.ts'

/** An article that is held against rules. */
export interface Candidate {
  world: World
  entry: Entry
  /** A search finds its words in any order, a rule only as the phrase that they are. */
  isSearch?: boolean
}

/** What the article has of each layer; nothing when it lacks one, or has what another one excludes. */
export function matchLayers(candidate: Candidate, layers: Layer[]): PrioritySearchTerms | undefined {
  const whole: PrioritySearchTerms = {}
  for (const layer of layers) {
    const match = matchLayer(candidate, layer)
    if ((match === undefined) !== (layer.negate ?? false)) return undefined
    if (match?.parts) whole.parts = [...(whole.parts ?? []), ...match.parts]
    if (match?.likeBoards) whole.likeBoards = [...(whole.likeBoards ?? []), ...match.likeBoards]
    if (match?.severity) whole.severity = match.severity
  }
  return whole
}

function matchLayer(candidate: Candidate, layer: Layer): PrioritySearchTerms | undefined {
  switch (layer.type) {
    case 'likeBoard': {
      const likeBoards = (layer.boards ?? []).filter(({ id }) => isLikeBoard(candidate, id))
      return likeBoards.length > 0 ? { likeBoards } : undefined
    }
    case 'security': {
      const severity = severityOf(candidate.entry)
      return severity && (layer.parts ?? layer.severities)?.includes(severity) ? { severity } : undefined
    }
    case 'language':
      return layer.languages?.includes(candidate.entry.language ?? '') ? {} : undefined
    case 'llm':
      return followsPrompt(candidate.entry, layer.prompt ?? '') ? {} : undefined
    case 'topStories':
      return (candidate.entry.engagement ?? 0) >= 500 ? {} : undefined
    default: {
      const parts = (layer.parts ?? []).flatMap((part) => matchPart(candidate, part, layer.salience))
      return parts.length > 0 ? { parts } : undefined
    }
  }
}

/** The part itself, with its causes when it stands for a list of things; nothing when the article lacks it. */
export function matchPart(
  candidate: Candidate,
  part: LayerPart | Severity,
  salience?: Salience,
): LayerPart[] {
  if (typeof part === 'string') return severityOf(candidate.entry) === part ? [{ text: part }] : []
  const list = part.id?.startsWith('enterprise/') && findList(candidate.world, part.id)
  if (!list) return hasThing(candidate, part, salience) ? [part] : []
  const causes = list.entities.filter((entity) => hasThing(candidate, entity, salience))
  return causes.length > 0 ? [{ ...part, causes }] : []
}

/** Things that the team has put on a list of its own. */
function findList({ teams }: World, listId: string) {
  return [...teams.values()].flatMap(({ entityLists }) => entityLists).find(({ id }) => id === listId)
}

/** Earlier results by part and article, which never change. Each count of unread articles needs them all. */
const answers = { about: new WeakMap<LayerPart, Answers>(), mention: new WeakMap<LayerPart, Answers>() }

type Answers = WeakMap<Entry, boolean>

function hasThing(candidate: Candidate, part: LayerPart, salience: Salience = 'mention'): boolean {
  if (candidate.isSearch) return findThing(candidate, part, salience)
  const known = answers[salience].get(part) ?? new WeakMap<Entry, boolean>()
  answers[salience].set(part, known)
  const answer = known.get(candidate.entry) ?? findThing(candidate, part, salience)
  known.set(candidate.entry, answer)
  return answer
}

/** An article is about what stands in its headline, and about what the AI says so of. */
function findThing(candidate: Candidate, { id, label, text }: LayerPart, salience: Salience): boolean {
  const { entities = [], commonTopics = [], businessEvents = [] } = candidate.entry
  const found = id && [...entities, ...commonTopics, ...businessEvents].find((mention) => mention.id === id)
  if (found && (salience === 'mention' || found.salienceLevel === 'about')) return true
  return hasKeyword(candidate, text || label || '', salience)
}

function hasKeyword(candidate: Candidate, keyword: string, salience?: Salience): boolean {
  const { entry } = candidate
  const [, field, value = ''] = /^(site|lang|author|title):(.+)$/i.exec(keyword) ?? []
  switch (field?.toLowerCase()) {
    case 'site':
      return isFromSite(entry.origin, value, entry.alternate)
    case 'lang':
      return entry.language === value
    case 'author':
      return hasWords(fold(entry.author ?? ''), fold(value.replace(/["“”]/g, '')))
    case 'title':
      return hasKeyword(candidate, value, 'about')
  }
  const text = salience === 'about' ? fold(entry.title ?? '') : textOf(entry)
  const [, phrase] = /^\s*["“](.+)["”]\s*$/.exec(keyword) ?? []
  const words = fold(phrase ?? keyword).trim()
  const isSearch = candidate.isSearch && phrase === undefined
  return isSearch ? words.split(/\s+/).every((word) => hasWords(text, word, false)) : hasWords(text, words)
}

export function isFromSite(
  { htmlUrl }: Entry['origin'],
  site: string,
  links: Entry['alternate'] = [],
): boolean {
  return [htmlUrl, ...links.map(({ href = '' }) => href)]
    .filter((address) => URL.canParse(address))
    .map((address) => new URL(address).hostname)
    .some((host) => host === site || host.endsWith(`.${site}`))
}

/** An article is like a board when it shares a topic with one of the board's articles. */
function isLikeBoard({ world: { boards, entries }, entry }: Candidate, boardId: string): boolean {
  const topics = new Set(entry.commonTopics?.map(({ id }) => id))
  const saved = boards.get(boardId)?.entries ?? []
  return saved.some(({ entryId }) => entries.get(entryId)?.commonTopics?.some(({ id }) => topics.has(id)))
}

/** Of the worst hole that an article names. */
function severityOf({ entities = [] }: Entry): Severity | undefined {
  const levels = entities.map(levelOf)
  return (['HIGH', 'MEDIUM', 'LOW'] as const).find((level) => levels.includes(level))
}

function levelOf({ vulnerabilityInfo }: EntityMention): string | undefined {
  const { cvssScore, cvssCategoryEstimate, hasExploit } = vulnerabilityInfo ?? {}
  if (hasExploit) return 'HIGH'
  if (cvssScore === undefined) return cvssCategoryEstimate
  return cvssScore > 8 ? 'HIGH' : cvssScore < 5 ? 'LOW' : 'MEDIUM'
}

/** No language model runs here: an article follows a prompt when it has one of the longer words in it. */
function followsPrompt(entry: Entry, prompt: string): boolean {
  const text = textOf(entry)
  return (fold(prompt).match(/\p{L}{6,}/gu) ?? []).some((word) => hasWords(text, word))
}

/** By the record of the content, which the copies of an article in all worlds share. */
const texts = new WeakMap<object, string>()

function textOf({ title = '', content, summary }: Entry): string {
  const body = content ?? summary
  if (!body) return fold(title)
  const known = texts.get(body)
  if (known !== undefined) return known
  const text = fold(`${title}\n${body.content?.replace(/<[^>]*>/g, ' ')}`)
  texts.set(body, text)
  return text
}

function fold(text: string): string {
  return text.toLowerCase().replaceAll('’', "'").replaceAll('&amp;', '&')
}

const letter = /[\p{L}\p{N}]/u

/** Whole words, or words that begin so. */
function hasWords(text: string, words: string, isWhole = true): boolean {
  if (words === '') return false
  for (let at = text.indexOf(words); at >= 0; at = text.indexOf(words, at + 1)) {
    const isEnd = !isWhole || !letter.test(text.charAt(at + words.length))
    if (isEnd && !letter.test(text.charAt(at - 1))) return true
  }
  return false
}
