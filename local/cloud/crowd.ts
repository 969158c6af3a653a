/*
 * Fills a world with large amounts of generated content, in one of two shapes: few sources with
 * many long articles, or many sources with one short article each. Both build undated entries with
 * an age, have them published relative to `now`, and then register the sources and the folders
 * that hold them. The long articles are put together from paragraphs of existing ones by a random
 * generator seeded with the article's index, so they come out the same each time. They are
 * composed once and kept for later worlds.
 */
import { Durations } from '../../src/model/time/durations.ts'
import { escapeHtml, toPlainText } from './articles/article-markup.ts'
import { isProse, readArticleTexts } from './articles/article-texts.ts'
import { publishEntries, type UndatedEntry } from './articles/entry-seeds.ts'
import { writeTownNews } from './articles/town-news.ts'
import { type PaletteName, palettes } from './pictures/colours.ts'
import { seededRandom } from './pictures/random.ts'
import { entities, findMentions } from './resources/entity-seeds.ts'
import { townPaper } from './resources/small-paper-seeds.ts'
import { originOf, type Source } from './resources/source-seeds.ts'
import type { World } from './world.ts'

const { minute } = Durations
const colours = Object.keys(palettes) as PaletteName[]
/**
 * 25 papers with 200 articles each make the five thousand.
 */
const articlesOfEach = 200

/** Those of the first ten towns carry photographs. */
const papers = Array.from({ length: 25 }, (_, place): Source => {
  const sign = `local-cloud:/pictures/signs/${colours[place % colours.length]}.svg`
  return { ...townPaper(place), velocity: 100, iconUrl: sign, visualUrl: sign }
})

// Who does what to what: any of them fit together.
const subjects =
  'The harbour office|A retired plumber|The night bus|Marl town hall|A school choir|The oldest bakery in Orrin|' +
  'A lighthouse keeper|The museum of keys|An island of four hundred|The fire brigade|A village without a road|' +
  'The last cinema in Wend|A beekeeper|The city library|A tram driver|The weather service|A family of watchmakers|' +
  'The botanical garden|A mathematician|The ferry company|A street of tailors|The swimming club|A printer of maps|' +
  'The hospital on the hill|A class of nine-year-olds|The paper mill'
const deeds =
  'is looking for|has lent out|has found|wants to keep|no longer counts|is proud of|has repainted|gives away|' +
  'had forgotten|will repair|has measured|insures|has bought back|quarrels over|has moved|misses|names a boat after|' +
  'is waiting for|writes to|has taken apart'
const things =
  'the smallest bridge in the country|a second crane|nine hundred umbrellas|the last phone box|a bell without a tower|' +
  'the wrong statue|eleven kilometres of rope|a piano that nobody ordered|the shadow of the chimney|half a lighthouse|' +
  'the old timetable|a very patient horse'

/**
 * Shared by all worlds of the process. It holds ages and no dates, so one composition serves any
 * `now`.
 */
let composed: UndatedEntry[] | undefined

/**
 * Fills a world with five thousand different articles of real length, for measuring. The admin follows them in two
 * folders: two thousand with photographs, and all the others.
 */
export function crowd(world: World, now: number) {
  composed ??= composeAll()
  world.entries = publishEntries(composed, now, world.entries)
  // Ten papers with 200 articles make the two thousand; the other 15 make three thousand.
  follow(world, now, 'Photographs', papers.slice(0, 10))
  follow(world, now, 'Archive', papers.slice(10))
}

/** Fills a world with three thousand sources, which the admin follows in a hundred folders. Each has a short article. */
export function stock(world: World, now: number) {
  const sources = Array.from({ length: 3000 }, (_, place) => townPaper(place))
  // Ages run in steps of ten minutes, from 5 minutes for the first source to 29,995 for the last,
  // so no two articles have the same age.
  const news = sources.map((source, place) => ({
    ...writeTownNews(source, place),
    age: (place * 10 + 5) * minute,
  }))
  world.entries = publishEntries(news, now, world.entries)
  const regions = 'Northern Southern Eastern Western Coastal Upper Lower Inner Outer Old'.split(' ')
  const places = 'harbours hills markets islands valleys suburbs rivers villages lakes forests'.split(' ')
  // Ten regions times ten places give a hundred labels. With 30 sources each they use up exactly
  // the 3000, so a change to either list or to the number of sources must keep the three in step.
  const labels = regions.flatMap((region) => places.map((place) => `${region} ${place}`))
  for (const [place, label] of labels.entries()) {
    follow(world, now, label, sources.slice(place * 30, (place + 1) * 30))
  }
}

function follow(world: World, now: number, label: string, sources: Source[]) {
  // Copied, because `papers` outlives a single world: a field set on a source in one world must
  // not show in the next.
  for (const source of sources) world.sources.set(source.id, { ...source })
  // `replace` with a string changes the first space only, which is enough for labels of at most
  // two words: `Northern harbours` becomes `northern-harbours`.
  const id = `user/mira/category/${label.toLowerCase().replace(' ', '-')}`
  world.folders.set(id, { id, label, created: now, feeds: sources.map((source) => ({ id: source.id })) })
}

/** They say what our own articles say, in an order that nobody has read it in. */
function composeAll(): UndatedEntry[] {
  // Markup inside a block is dropped and the plain text escaped again, so each paragraph is
  // exactly one `<p>` element. `compose` relies on that when it cuts the tags off for a summary.
  const paragraphs = readArticleTexts()
    .flatMap(({ blocks }) => blocks.filter(isProse))
    .map((block) => `<p>${escapeHtml(toPlainText(block))}</p>`)
  return papers.flatMap((paper, place) =>
    Array.from({ length: articlesOfEach }, (_, number) => compose(paper, place, number, paragraphs)),
  )
}

const known = [...entities.values()].flatMap(({ type = '', label = '' }) =>
  ['org', 'location', 'product'].includes(type) ? [label] : [],
)

function compose(paper: Source, place: number, number: number, paragraphs: string[]): UndatedEntry {
  // Unique over all papers: article 20 of paper 3 has index 620. Id, address, pictures, title and
  // random seed derive from it.
  const index = place * articlesOfEach + number
  // Every draw below comes from this one sequence, so adding, removing or moving a call to
  // `random` changes all that is drawn after it.
  const random = seededRandom(`article ${index}`)
  const one = <Choice>(choices: readonly Choice[]) => choices[Math.floor(random() * choices.length)] as Choice
  const photograph = (name: string) =>
    `local-cloud:/pictures/photographs/${colours[place % colours.length]}/${index}-${name}`

  // Half of them have more than 5 kB, a few a hundred.
  const length = number % 70 === 69 ? 100_000 : 1500 + 7000 * random()
  const blocks: string[] = []
  // Adds paragraphs until the target is reached, so the last one may overshoot it. `paragraphs`
  // must not be empty; each then adds at least the seven characters of its tags, which ends the
  // loop.
  for (let written = 0; written < length; written += blocks.at(-1)?.length ?? 0) blocks.push(one(paragraphs))
  for (const name of ['first', 'second', 'third']) {
    const figure = `<figure><img src="${photograph(name)}" width="640" height="400"></figure>`
    // The position is below the current number of blocks, so a figure goes in front of an existing
    // block and never ends the article.
    blocks.splice(Math.floor(random() * blocks.length), 0, figure)
  }
  // Takes ten neighbours from a random start and wraps around at the end of the list: with 40
  // names and a start of 35, the last five and then the first five.
  const start = Math.floor(random() * known.length)
  const mentioned = [...known.slice(start), ...known].slice(0, 10).join(', ')
  // A paper publishes every 100 minutes, and papers are shifted by ten minutes according to the
  // last digit of their place. Article 2 of paper 3 is 235 minutes old, as is article 2 of paper
  // 13.
  return {
    id: `crowd/${index}+1:0=`,
    age: (number * 100 + (place % 10) * 10 + 5) * minute,
    title: titleOf(index),
    author: one(['Ines Alder', 'Bram Okafor', 'Liv Sarkany', 'Joss Merriden', 'Tilda Reyes']),
    language: 'en',
    origin: originOf(paper),
    originId: `${paper.website}${index}`,
    alternate: [{ href: `${paper.website}${index}`, type: 'text/html' }],
    summary: { content: one(paragraphs).slice(3, -4), direction: 'ltr' },
    content: { content: `${blocks.join('')}<p>Also in this story: ${mentioned}.</p>`, direction: 'ltr' },
    visual: { url: photograph('lead'), width: 640, height: 400 },
    engagement: Math.floor(random() * 900),
    entities: findMentions(mentioned),
  }
}

/** No two are alike: the step goes through all the combinations before it meets one again. */
function titleOf(index: number): string {
  const [who, does, what] = [subjects, deeds, things].map((list) => list.split('|')) as [
    string[],
    string[],
    string[],
  ]
  // There are 26 * 20 * 12 = 6240 combinations, and 2557 shares no factor with that number, so
  // 6240 successive indexes give different titles. Changing the length of a list can break this.
  // Index 1 gives 2557: subject 9, then 98 remains, which is deed 18 and thing 4, "The fire
  // brigade writes to a bell without a tower".
  const combination = (index * 2557) % (who.length * does.length * what.length)
  const rest = Math.floor(combination / who.length)
  return [who[combination % who.length], does[rest % does.length], what[Math.floor(rest / does.length)]].join(
    ' ',
  )
}
