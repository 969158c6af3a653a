/*
 * Builds, once at import, a list of entries in the shapes that outside services give them, with an
 * age in place of a date. Each item passes through `entry`, which fills in id, age, language and
 * origin and then lays the item's own fields over them. `link`, `html` and `tweet` return parts to
 * be spread into those fields, while `linkedArticle` makes the objects in `linked` and `columns`
 * the table cells of one newsletter. Nothing is escaped on its way into the HTML, so what is
 * passed in must be valid markup already.
 */
import { Durations } from '../../../src/model/time/durations.ts'
import { outside } from '../resources/other-source-seeds.ts'
import { originOf, type Source } from '../resources/source-seeds.ts'
import type { UndatedEntry } from './entry-seeds.ts'

/**
 * Has to stand above the list: `entry` reads it while the list is being built, and a `const` can't
 * be read before its line has run. The functions may stand below because their declarations are
 * hoisted.
 */
const { hour } = Durations

/** What comes from search services, social networks and by e-mail, in the form that each of them has. */
export const outsideEntries: UndatedEntry[] = [
  entry(outside.keyword, 'tidewright', 19, {
    title: 'Why the new sea wall has holes in it - Tidewright',
    ...link(
      'https://news.google.com/articles/1&url=https%3A%2F%2Ftidewright.example%2Fwhy-the-new-sea-wall-has-holes-in-it',
    ),
    summary: {
      content:
        '<a href="https://tidewright.example/why-the-new-sea-wall-has-holes-in-it">Why the new sea wall has holes in it</a>&nbsp;&nbsp;<font color="#6f6f6f">Tidewright</font>',
      direction: 'ltr',
    },
  }),
  entry(outside.keyword, 'gazette', 53, {
    title: 'Sea wall at Ness to be raised by half a metre - The Marl Gazette',
    ...link('https://news.google.com/articles/2&url=https%3A%2F%2Fmarlgazette.example%2Fness-sea-wall'),
    summary: {
      content:
        '<a href="https://marlgazette.example/ness-sea-wall">Sea wall at Ness to be raised by half a metre</a>&nbsp;&nbsp;<font color="#6f6f6f">The Marl Gazette</font>',
      direction: 'ltr',
    },
  }),
  entry(outside.alert, 'kelp', 41, {
    title: 'Harvesting <b>kelp</b> by hand: permits for twelve families',
    ...link('https://www.google.com/url?rct=j&sa=t&url=https://marlgazette.example/kelp-permits&ct=ga'),
    ...html('Twelve families in Ness may cut <b>kelp</b> for sale from next month, five tonnes each.'),
  }),
  entry(outside.reddit, 'ferry-cat', 22, {
    title: 'The island ferry has a cat, and the cat has a cabin',
    author: 'ropeandtar',
    originId: 'https://www.reddit.com/r/harbours/comments/ferrycat',
    ...link('https://corrieferries.example/news/cat'),
    ...html(
      '<div>She has been on board since the refit. The crew say she came with the new engine.<p>submitted by /u/ropeandtar</p></div>',
    ),
    linked: [
      linkedArticle(
        'Our newest crew member has four legs',
        'Corrie Ferries',
        'She is called Ballast, is about two years old, and has her own bunk in cabin four. Please don’t feed her, whatever she tells you.',
      ),
    ],
  }),
  entry(outside.twitter, 'fog', 9, {
    title: 'Fog in the outer harbour',
    ...tweet('Fog in the outer harbour, visibility 200 m. The 10:40 waits until it can see Skarra.'),
  }),
  entry(outside.twitter, 'docks', 25, {
    title: 'Nine days, and the cranes are moving again',
    ...tweet('Nine days, and the cranes are moving again. Thank you for your patience.'),
    linked: [
      linkedArticle(
        'Corrie’s docks are working again after nine days',
        'Tidewright',
        'Dockers and the harbour company have agreed on new rules for shifts.',
      ),
    ],
  }),
  entry(outside.bluesky, 'roofs', 27, {
    title: 'I went up on the roof of the gym again',
    authorDetails: { username: 'wilma.example', fullname: 'Wilma Ashby', source: 'bluesky' },
    ...link('https://bsky.app/profile/wilma.example/post/3kroof'),
    ...html('I went up on the roof of the gym again. Two years on, and still white, apart from the pigeons.'),
    linked: [
      linkedArticle(
        'A town that painted its rooftops white got cooler classrooms',
        'Hedgerow Notes',
        'In June the thermometer in classroom 3b stood at thirty-four degrees.',
      ),
    ],
  }),
  entry(outside.youtube, 'ice', 80, {
    title: 'Ten minutes of ice, as heard from below',
    author: 'Skarra Light',
    ...link('https://www.youtube.com/watch?v=skarraice10'),
    ...html(
      '<iframe width="640" height="360" src="https://www.youtube.com/embed/skarraice10" allowfullscreen></iframe><p>Recorded at forty metres, in January. Headphones recommended.</p>',
    ),
  }),
  entry(outside.vimeo, 'refit', 20 * 24, {
    title: 'Eleven weeks in dry dock, in four minutes',
    author: 'Corrie Ferries',
    ...link('https://vimeo.com/channels/corrieferries/481516234'),
    ...html(
      '<iframe width="640" height="360" src="https://player.vimeo.com/video/481516234" allowfullscreen></iframe><p>One picture an hour, from the first weld to the last coat of paint. The cat appears twice.</p>',
    ),
  }),
  entry(outside.linkedin, 'technicians', 100, {
    title: 'We are training sixty technicians, and you need no diploma',
    author: 'Lakemark',
    ...link('https://www.linkedin.com/posts/lakemark-technicians'),
    ...html('Full pay from the first day. What you need is patience and a steady hand. Fishing helps.'),
  }),
  entry(outside.newsletter, 'tables', 14, {
    title: 'Your week on one page',
    author: 'The Friday Letter',
    ...html(
      `<div class="rarozare--newsletter"><table width="600" style="background:#fff;width:600px"><tr><td width="400" style="color:#000;font-size:11px">
<h1>The Friday Letter</h1><p>Good morning. The docks are open, the rate stays where it is, and a cat has been given a cabin.</p><img src="local-cloud:/pictures/articles/ledgerline/sheets/newsletter" width="400"><p>If you read only one thing today, take the budget of Marl. It fits on a page, and you will have an opinion by the time you reach the bottom.</p>
</td><td width="180"><p>Advertisement for a very comfortable chair.</p></td></tr><tr><td colspan="2"></td></tr>
<tr><td><a href="https://fridayletter.example/unsubscribe?who=you&amp;sure=yes">Unsubscribe</a></td></tr></table>
<img src="local-cloud:/pictures/articles/ledgerline/tiles/pixel" width="1" height="1"></div>`,
    ),
  }),
  entry(outside.newsletter, 'columns', 14 + 2 * 24, {
    title: 'Three things before the weekend',
    author: 'The Friday Letter',
    ...html(
      `<div class="rarozare--newsletter"><table width="600" bgcolor="#ffffff" cellpadding="0"><tr><td colspan="3" style="font:bold 28px Arial;color:#111111;padding:24px">Three things before the weekend</td></tr>
<tr>${columns(['Herring', 'The boats are in, and for once they are full. Whoever wants to see it must be at the quay before six.'], ['Bread', 'The ovens of the old town are lit an hour earlier.'], ['Trams', 'The number six waits.'])}</tr>
<tr><td width="20"></td><td colspan="2" style="font-size:12px;line-height:14px;color:#999999">You get this letter because you asked for it, or because somebody who likes you did.</td></tr></table></div>`,
    ),
  }),
  entry(outside.newsletter, 'plain', 14 + 7 * 24, {
    title: 'Welcome to the Friday Letter',
    author: 'The Friday Letter',
    ...html(
      '<div class="rarozare--newsletter"><p>You will hear from us once a week, before breakfast. We read what you have no time for, and tell you what you can leave out.</p></div>',
    ),
  }),
]

/**
 * `hours` counts back from the present, and some calls write it as a sum: 14 + 2 * 24 makes 62,
 * two days older than the newsletter of 14. Together with the host of the source, `name` makes the
 * id, so two entries from one host need different names.
 */
function entry(source: Source, name: string, hours: number, more: Partial<UndatedEntry>): UndatedEntry {
  const id = `outside/${new URL(source.id.slice('feed/'.length)).hostname}/${name}+1:0=`
  // `more` comes last, so a field given there replaces the default, be it `language` or even `id`.
  return { id, age: hours * hour, language: 'en', origin: originOf(source), ...more }
}

/**
 * Returns bare cells, which the caller has to put inside a table row. Three parts of width 200 add
 * up to the 600 of that newsletter's table, whose other rows span three columns as well, so a
 * fourth part would upset the layout. A heading is also the last part of its picture's address and
 * stands there unencoded, so a quotation mark in it would end the `src` early.
 */
function columns(...parts: [heading: string, text: string][]) {
  return parts
    .map(
      ([heading, text]) =>
        `<td width="200" valign="top" style="padding:0 24px;font-family:Arial;color:#333333"><img src="local-cloud:/pictures/articles/ledgerline/sheets/${heading}" width="152"><h3 style="font-size:15px">${heading}</h3><p style="font-size:13px;line-height:18px">${text}</p></td>`,
    )
    .join('')
}

/**
 * Entries that don't spread this in, such as the newsletters here, have no `alternate` at all, so
 * whoever reads the field has to expect that.
 */
function link(href: string) {
  return { alternate: [{ href, type: 'text/html' }] }
}

/** All there is: the page behind it has nothing more. */
function html(content: string) {
  // `as const` keeps the type of `direction` at the literal `'ltr'`; in a function without a
  // declared return type it would widen to `string`.
  return { content: { content, direction: 'ltr' as const }, rarozare: { partial: false } }
}

/**
 * Both posts made here get the same author and the same address, so a lookup by address can't tell
 * them apart; their ids can.
 */
function tweet(text: string) {
  return {
    author: 'Corrie Harbour (@corrie_harbour)',
    authorDetails: { username: 'corrie_harbour', fullname: 'Corrie Harbour', source: 'twitter' },
    ...link('https://twitter.com/corrie_harbour/status/1'),
    ...html(`<p>${text}</p>`),
  }
}

/**
 * Makes the smaller article that hangs on a post in `linked`. It has no id, age or address, and
 * its origin is only a title, so it isn't a complete entry like those that `entry` returns.
 */
function linkedArticle(title: string, source: string, text: string) {
  return {
    originContentType: 'text/html',
    title,
    origin: { title: source },
    content: { content: `<p>${text}</p>` },
  }
}
