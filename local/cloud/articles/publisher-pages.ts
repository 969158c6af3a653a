/*
 * Makes one entry for each HTML file named in the list, once at import. `page` reads the file,
 * derives the writing direction from the language and lets the extra fields replace its defaults.
 * The name given to it serves as file name, id and address at once, so changing it means renaming
 * the file and gives the entry a new id.
 */
import { readFileSync } from 'node:fs'
import { Durations } from '../../../src/model/time/durations.ts'
import { looseEnds, outside } from '../resources/other-source-seeds.ts'
import { originOf, type Source } from '../resources/source-seeds.ts'
import type { UndatedEntry } from './entry-seeds.ts'
import { findSubjects } from './insights.ts'

const { hour } = Durations

/** Articles as the systems of their publishers write them, each to be read to its end. Their texts are in `pages`. */
export const publisherPages: UndatedEntry[] = [
  page('blog', 'How a harbour learned to whisper'),
  page('essay', 'What a proofreader looks for'),
  page('mangled', 'The boat is late'),
  page('parts', 'A school for looking at water'),
  page('shapes', 'A drawer full of pictures'),
  page('charts', 'Where the herring goes'),
  page('marks', 'Two harbours, one notebook', { entities: findSubjects('Orrin Transit Office') }),
  page('hebrew', 'המעבורת של 6:10 מקבלת Wi‑Fi', { language: 'he' }),
  page('arabic', 'أربعة كراسي ومدفأة', { language: 'ar' }),
  page('digest', 'Boats, buns and a bench', { author: 'The Friday Letter' }, outside.newsletter),
  page('letter', 'The cranes are back', { author: 'The Harbour Brief' }, outside.newsletter),
  page('order', 'Your chairs are on their way', { author: 'The Slow Chair Company' }, outside.newsletter),
  page('stalls', 'Four stalls worth the rain', { author: 'The Friday Letter' }, outside.newsletter),
]

function page(
  name: string,
  title: string,
  more: Partial<UndatedEntry> = {},
  source: Source = looseEnds,
): UndatedEntry {
  // Resolved against this module and not the working directory. A missing file throws here and
  // stops the import.
  const content = readFileSync(new URL(`pages/${name}.html`, import.meta.url), 'utf8')
  // Looks at `more.language`, as the default is only set below: `he` gives `rtl`, and no language
  // gives an empty string and so `ltr`.
  const direction = /^(ar|he)$/.test(more.language ?? '') ? 'rtl' : 'ltr'
  return {
    id: `loose-ends/pages/${name}+1:0=`,
    age: 30 * 24 * hour,
    title: direction === 'rtl' ? `<div style="direction:rtl;text-align:right">${title}</div>` : title,
    language: 'en',
    origin: originOf(source),
    alternate: [{ href: `https://looseends.example/pages/${name}`, type: 'text/html' }],
    content: { content, direction },
    rarozare: { partial: false },
    ...more,
  }
}
