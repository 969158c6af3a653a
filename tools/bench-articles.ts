// How long articles keep a phone from scrolling. Built and run by bench.mjs.
import { highlightEntitiesInHtml } from '../src/model/content/highlight-entities'
import { JSONEntry } from '../src/model/entry/entry'
import { type EntryInfo, readEntries } from '../src/model/entry/read-entry'
import { formatAge } from '../src/model/time/dates'

/**
 * Serves both benchmarks: as the ten entities of each article, and as the first halves of the
 * words to mark.
 */
const names = [
  'Lakemark',
  'Norvoice',
  'Ottry',
  'Halden',
  'Quayline',
  'Ferrule',
  'Corrie',
  'Marl',
  'Skarra',
  'Ness',
]
const sentence =
  'The <b>harbour</b> office at Ness raises its <a href="https://tides.example/a?b=1&amp;c=2">wall</a> again, half a metre before the spring tides, &ldquo;and not for the last time&rdquo;, as the engineer says who drew the first one.'
const paragraph = `<p>${Array(3).fill(sentence).join(' ')}</p>`

/** What a list shows of 1,000 ordinary articles, 5 kB of HTML, three pictures, ten entities each. Plain: their JSON. */
export function prepareList() {
  // Written before any clock starts, so neither figure includes the making of the articles.
  const answer = JSON.stringify(Array.from({ length: 1000 }, (_, place) => writeArticle(place)))
  let items: unknown
  return {
    plain: () =>
      time(() => {
        // Leaves its result for `app`, so `plain` has to run first. Taking turns gives each run of
        // `app` freshly parsed objects.
        items = JSON.parse(answer)
      }),
    app: () => time(() => readEntries(items).forEach(showInList)),
  }
}

/**
 * The results are dropped, since the work of getting them is what counts. A new entry each time
 * keeps an earlier run from having done part of it.
 */
function showInList(info: EntryInfo) {
  const entry = new JSONEntry(info)
  entry.getTitle()
  entry.getCleanSourceTitle()
  formatAge(entry.getCrawledDate())
  entry.getBestSummary()
  entry.suggestVisual()
  entry.isRead()
}

/** Marking 50 words in an article of 100 kB. Plain: replacing them, within tags too. */
export function prepareHighlights() {
  // The number makes each word unique while the names repeat: place 3 gives "Halden 3" and place
  // 13 "Halden 13".
  const words = Array.from({ length: 50 }, (_, place) => `${names[place % names.length]} ${place}`)
  // Each word follows three paragraphs and occurs twice, which makes 100 places to mark.
  const html = words.map((word) => `${paragraph.repeat(3)}<p>${word}, said ${word}.</p>`).join('')
  const keywords = Object.fromEntries(words.map((word) => [word, { highlight: true }]))
  return {
    plain: () =>
      time(() => {
        // Each round starts from the same unmarked `html`, as the result isn't kept. The `\b` at
        // the end keeps "Norvoice 1" from matching within "Norvoice 11".
        for (const word of words) html.replace(new RegExp(`\\b${word}\\b`, 'gi'), '<mark>$&</mark>')
      }),
    app: () => time(() => highlightEntitiesInHtml(html, keywords)),
  }
}

/**
 * Articles are a minute apart, so number 60 is an hour old. Three pictures with two paragraphs
 * after each make 18 sentences.
 */
function writeArticle(place: number) {
  const picture = (name: string) => `https://pictures.example/${place}/${name}.jpg`
  const pictures = ['wall', 'office', 'tide'].map((name) => `<img src="${picture(name)}" width="640">`)
  return {
    id: `article-${place}`,
    title: `The sea wall at Ness grows again (${place})`,
    author: 'Ines Alder',
    crawled: Date.now() - place * 60_000,
    unread: true,
    origin: { streamId: 'feed/https://tides.example/rss', title: 'Tides & Harbours | News' },
    alternate: [{ href: `https://tides.example/${place}`, type: 'text/html' }],
    visual: { url: picture('wall'), width: 640, height: 400 },
    content: { content: pictures.map((tag) => tag + paragraph.repeat(2)).join(''), direction: 'ltr' },
    entities: names.map((label) => ({
      id: `nlp/f/entity/${label}`,
      label,
      type: 'org',
      salienceLevel: 'mention',
      mentions: [{ text: label }],
    })),
  }
}

/** In ms. */
function time(work: () => void): number {
  // Measures synchronous work: of an async function it would see the part before the first
  // `await`.
  const start = performance.now()
  work()
  return performance.now() - start
}
