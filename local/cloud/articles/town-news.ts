/*
 * Writes one local story for each small paper, from a fixed stock of stories in which the name of
 * the town is filled in. The list is made once at import, and the position of a paper in
 * `townPapers` goes into its town, id, address, age and engagement, so reordering the papers
 * changes these.
 */
import { Durations } from '../../../src/model/time/durations.ts'
import { pick } from '../pictures/random.ts'
import { townOf, townPapers } from '../resources/small-paper-seeds.ts'
import { originOf, type Source } from '../resources/source-seeds.ts'
import type { UndatedEntry } from './entry-seeds.ts'

const { day } = Durations

/** What happens in any town. "TOWN" is its name. */
const news: [title: string, text: string][] = [
  [
    'TOWN library now lends umbrellas',
    'There are forty of them, and they are due back on the next dry day. Nobody has been fined yet.',
  ],
  [
    'Night bus through TOWN to run every half hour',
    'The council has found the money for a second driver. The last bus leaves the station at ten past two.',
  ],
  [
    'Roadworks in TOWN end a week early',
    'The new pipe is in, and the high street is open again. The builders say that they were lucky with the weather.',
  ],
  [
    'Market in TOWN moves to the shady side of the square',
    'Traders had asked for it on behalf of the cheese. Customers will find everything in the same order as before.',
  ],
  [
    'TOWN school sells a thousand jars of apple jelly',
    'The apples come from the trees along the cycle path. The money goes into a new roof for the bicycle shed.',
  ],
  [
    'Fire brigade frees a cat, a kite and a councillor',
    'All three were on the same roof in TOWN. The councillor had gone up for the cat, and the cat for the kite.',
  ],
  [
    'Town hall clock in TOWN is right again',
    'For nine weeks it was seven minutes slow, and so was half of the town. A clockmaker has found a wasps’ nest.',
  ],
  [
    'Volunteers wanted for the big count of bats',
    'On Friday evening TOWN counts its bats. Bring a torch and warm clothes; the museum lends out the detectors.',
  ],
  [
    'TOWN pool stays open through the winter',
    'The swimming club will heat it with what the ice rink next door gives off. The water will have 24 degrees.',
  ],
  [
    'A bakery in TOWN gives its old bread to the brewery',
    'What is left over at six becomes beer by the end of the month. It is called Crust, and there is not much of it.',
  ],
  [
    'Parking in TOWN to cost the same everywhere',
    'One price, one ticket, the whole day. Residents keep their permits, and the first half hour stays free.',
  ],
]

/**
 * `map` hands over the index as `place`, so places count from 0.
 */
export const townNews = townPapers.map(writeTownNews)

/** Old enough to stay below what the cast reads in the morning. */
export function writeTownNews(paper: Source, place: number): UndatedEntry {
  // A string pattern replaces only the first match, so a title or a text may name TOWN once at
  // most, as those above do.
  const [title, text] = pick(news, paper.title).map((words) => words.replace('TOWN', townOf(place)))
  const address = `${paper.website}${place}`
  // Ages run from 16 to 55 days and engagement from 0 to 29, each starting over when its remainder
  // does. Place 43 is 16 + 3 = 19 days old, just like place 3, and has an engagement of 13; the
  // ids of the two still differ.
  return {
    id: `town-news/${place}+1:0=`,
    age: (16 + (place % 40)) * day,
    title,
    language: 'en',
    origin: originOf(paper),
    originId: address,
    alternate: [{ href: address, type: 'text/html' }],
    summary: { content: text, direction: 'ltr' },
    content: { content: `<p>${text}</p>`, direction: 'ltr' },
    rarozare: { partial: false },
    engagement: place % 30,
  }
}
