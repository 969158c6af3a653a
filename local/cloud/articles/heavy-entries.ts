/*
 * Composes articles whose size or nesting strains a reader's layout, as undated entries that
 * `seedEntries` publishes with the rest. Their HTML is generated by counting and nesting, at once
 * while the module loads, so the constants must stand above the list. All start twenty hours old;
 * the last group is then copied with an age of ninety days.
 */
import { Durations } from '../../../src/model/time/durations.ts'
import { hash } from '../pictures/random.ts'
import { heavyGoing } from '../resources/other-source-seeds.ts'
import { originOf } from '../resources/source-seeds.ts'
import type { UndatedEntry } from './entry-seeds.ts'

const { hour } = Durations
/**
 * 152 characters: 13,000 of them make 1,976,000 before numbers and tags are added.
 */
const sentence =
  'The lock keeper counts the boats, writes the number on a slate, wipes it off in the evening and begins again, and nobody has ever asked him for the sum.'

/** Letters of such a sender keep their look. */
const knownSender = '<a href="https://letters.example/?from=smartbrief.com/">Fold it again.</a>'

/**
 * Two megabytes of text, three hundred pictures, ten frames, a table of forty columns; and, old enough to stand first in
 * no list, small ones on which a browser's layout hangs or ends when it takes them as they are.
 */
export const heavyEntries: UndatedEntry[] = [
  heavy('text', 'Two million letters about a lock', () =>
    repeat(13_000, (number) => `<p>${number}. ${sentence}</p>`),
  ),
  heavy('pictures', 'Three hundred mornings at the same window', () =>
    repeat(300, (number) => {
      const picture = `local-cloud:/pictures/articles/hedgerow-notes/leaves/morning-${number}`
      return `<figure><img src="${picture}" width="640" height="400"><figcaption>Morning ${number}</figcaption></figure>`
    }),
  ),
  heavy('frames', 'Ten films of the same ferry', () =>
    repeat(10, (number) => {
      const film = `local-cloud:/player/embed/ferry-${number}`
      return `<p>Trip ${number}</p><iframe width="640" height="360" src="${film}" allowfullscreen></iframe>`
    }),
  ),
  heavy('table', 'Forty harbours, forty tides', () => {
    // Head and body share this, so both have forty cells, and columns count from 1.
    const row = (cell: (column: number) => string) => `<tr>${repeat(40, cell)}</tr>`
    const head = row((column) => `<th>Harbour ${column}</th>`)
    return `<table><thead>${head}</thead><tbody>${repeat(40, (line) => row((column) => `<td>${(line * column) % 7}.${column % 10} m</td>`))}</tbody></table>`
  }),
  ...[
    heavy('ruby', 'A gloss on a gloss on a gloss', () => '<ruby>a<rt>'.repeat(130)),
    heavy('boxes', 'A letter in two hundred envelopes', () =>
      newsletter(nest(200, 'display:inline-block', 'The letter says hello.')),
    ),
    heavy('columns', 'A column that is a million columns wide', () =>
      newsletter(nest(20, 'columns:2', 'Read from left to right.')),
    ),
    heavy('grids', 'A letter folded ten times', () =>
      newsletter(nest(10, 'display:grid', `Unfold it, and it still says hello. ${knownSender}`)),
    ),
    heavy('dump', 'What the signal server said, in full', () => {
      // At least eight digits a number, so 60,000 characters or more without one space to break
      // at.
      const letters = repeat(7500, (number) => hash(`${number}`).toString(16).padStart(8, '0'))
      return `<p>It said this, and then nothing more:</p><p>${letters}</p>`
    }),
  ].map((entry) => ({ ...entry, age: 90 * 24 * hour })),
]

function newsletter(content: string): string {
  return `<div class="rarozare--newsletter">${content}</div>`
}

function nest(depth: number, style: string, text: string): string {
  // The text stands in the innermost box only. With `columns:2`, each level halves the width
  // again: twenty levels come to 2^20, or 1,048,576 columns.
  return `${`<div style="${style}">`.repeat(depth)}${text}${'</div>'.repeat(depth)}`
}

/**
 * `name` must be unique here, as `publishEntries` keeps one entry for each id.
 */
function heavy(name: string, title: string, write: () => string): UndatedEntry {
  return {
    id: `heavy-going/${name}+1:0=`,
    age: 20 * hour,
    title,
    language: 'en',
    origin: originOf(heavyGoing),
    alternate: [{ href: `${heavyGoing.website}${name}`, type: 'text/html' }],
    summary: { content: 'Only code would write this.', direction: 'ltr' },
    content: { content: write(), direction: 'ltr' },
  }
}

function repeat(times: number, write: (number: number) => string): string {
  return Array.from({ length: times }, (_, place) => write(place + 1)).join('')
}
