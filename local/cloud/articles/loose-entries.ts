/*
 * Turns short, incomplete descriptions of articles into undated entries that `seedEntries` can
 * publish. Small helpers build the fields that recur, and a case spreads in only those it wants,
 * so that a missing title, address or content stays truly missing. The last step lays age,
 * language and origin beneath each case, which may bring its own, and puts the full id on top. All
 * of this runs while the module loads, so helpers and long texts must be defined above the list
 * that uses them.
 */
import { Durations } from '../../../src/model/time/durations.ts'
import { findMentions, findTopic } from '../resources/entity-seeds.ts'
import { looseEnds } from '../resources/other-source-seeds.ts'
import { originOf, publishers } from '../resources/source-seeds.ts'
import type { UndatedEntry } from './entry-seeds.ts'

/**
 * Ages count in this unit, by place in the list: the first case is 72 hours old, the second 77,
 * and `table`, the tenth, 72 + 9 * 5 = 117. A case put in the middle therefore makes those after
 * it five hours older. `long-french` steps out of the row with an age of its own, 24 * 24 hours or
 * 24 days. Inside the `table` case, `hour` is the callback's index instead and hides this one; it
 * runs from 0 to 11 and heads the columns 0:00 to 22:00.
 */
const { hour } = Durations
/**
 * Returns an object to be spread into a case, with the HTML one level down, as entries hold it.
 * The HTML goes in unescaped, because many cases are about just what stands in it. Direction isn't
 * derived from the language: a text that runs from right to left must say so, as `arabic` does,
 * and its title carries a direction of its own. `nothing`, `pdf` and `full-content` leave this out
 * and so have no `content` at all, which is not the same as an empty one. In the last step,
 * `article` means the case and hides this helper.
 */
const article = (content: string, direction: 'ltr' | 'rtl' = 'ltr') => ({ content: { content, direction } })
/**
 * Also made to be spread: it sets `alternate` to a list of exactly one address. The address is
 * kept to the letter, neither parsed nor escaped, since some cases depend on its odd form, such as
 * the bare `&` and the fragment in `entities`. It isn't derived from the id either, so renaming a
 * case leaves its address behind. Only `pdf` names another type, and it repeats that type in
 * `originContentType` and `enclosure`, which must be kept in step by hand. `nothing` and
 * `uploaded` have no address.
 */
const link = (href: string, type = 'text/html') => ({ alternate: [{ href, type }] })
/**
 * Builds an address of the same form as `composeEntry` does, but with one fixed palette: `hills`
 * and `day-0` give `local-cloud:/pictures/articles/pallas-dispatch/hills/day-0`. The seed isn't
 * made into a slug here, so it has to be one already. That matters most in `many-pictures`, which
 * puts the addresses into a `srcset`, where spaces and commas separate the candidates. The scene
 * is a plain string, so the type check doesn't notice a misspelt one. The picture in that case
 * which must not load is written out by hand, with a palette and a scene of its own.
 */
const picture = (scene: string, seed: string) =>
  `local-cloud:/pictures/articles/pallas-dispatch/${scene}/${seed}`

/**
 * Each line break closes one paragraph and opens the next: two lines give two paragraphs. A blank
 * line would leave an empty paragraph between them, and so would a break at the end. This differs
 * from `toHtml`, which turns a single break into a new line within the paragraph. Nothing is
 * escaped, so the texts passed in must not hold a bare ampersand or angle bracket. The outer tags
 * are added last, whatever the text ends with, so even a text cut off in mid-sentence becomes
 * complete HTML.
 */
const paragraphs = (text: string) => `<p>${text.replaceAll('\n', '</p><p>')}</p>`

/**
 * Each line of this literal becomes one paragraph, eight in all, so an editor must not wrap or
 * indent them: a wrapped line would turn into two paragraphs, and an indent would become part of
 * the text. `long-french` shows it whole, as the article's content. Its paragraphs run parallel to
 * those of the English text below, one for one and in the same order; whoever adds, drops or moves
 * one here has to do the same there, or article and translation no longer match.
 */
const keysInFrench = `Derrière le comptoir, entre les sacs de farine et la photographie d’un chien, il y a un tableau de bois. Cent quarante-deux clés y sont accrochées. Aucune n’appartient à la boulangère.
Tout a commencé par une voisine qui perdait la sienne une fois par mois. Elle en a laissé une à la boulangerie, parce que la boulangerie ouvre à cinq heures et ne ferme presque jamais. Puis son frère a fait de même, puis l’immeuble d’en face, puis le médecin.
Il n’y a ni registre ni étiquettes. « Si je tombe malade, dit-elle, personne ne saura à qui est quoi. C’est la meilleure des serrures. » Elle reconnaît les clés à leur poids, à leur usure, parfois à leur odeur. Celle du fleuriste est toujours humide.
Un jour, la police est venue demander une porte. Elle a donné du café et refusé la clé ; le propriétaire est rentré vingt minutes plus tard. Depuis, les agents achètent leur pain chez elle.
On lui confie aussi autre chose. Un facteur sait grâce à elle qui est en vacances. Une infirmière y trouve la clé d’un vieil homme du troisième, qui n’entend plus la sonnette. Et quand une clé ne bouge pas pendant une semaine, la boulangère monte voir.
C’est arrivé deux fois cet hiver. La première fois, la dame était chez sa fille et avait oublié de le dire. La seconde, elle était tombée dans sa cuisine. Elle va bien. Elle vient de nouveau chaque matin, un peu avant sept heures, et vérifie que sa clé est à sa place.
Une agence a voulu en faire une application. Elle a écouté poliment, puis elle a demandé qui, chez eux, monterait l’escalier. On ne l’a plus rappelée.
La boulangère prendra sa retraite dans trois ans. Son apprenti apprend déjà le levain, les croissants et, le lundi, les clés. Il en connaît quatre-vingt-dix. Pour les autres, dit-il, il lui faudra encore un peu de temps.`

/**
 * The translation is longer than the 1600 characters that `long-french` takes from it, and has to
 * stay so: `slice` gives back a shorter text whole, without complaint, and the case of a
 * translation that breaks off would be gone. As it stands, the cut falls within the last
 * paragraph, so all eight are begun and the ending is missing. The cut is made on the bare text,
 * before `paragraphs` adds its tags; made afterwards, it would lose the closing tag and could end
 * in the middle of one.
 */
const keysInEnglish = `Behind the counter, between the sacks of flour and the photograph of a dog, there is a wooden board. A hundred and forty-two keys hang on it. None of them belongs to the baker.
It all began with a neighbour who lost hers once a month. She left one at the bakery, because the bakery opens at five and hardly ever closes. Then her brother did the same, then the building opposite, then the doctor.
There is no register, and there are no labels. “If I fall ill,” she says, “nobody will know what belongs to whom. That is the best of locks.” She knows the keys by their weight, by their wear, sometimes by their smell. The florist’s is always damp.
One day the police came and asked for a door. She gave them coffee and refused the key; the owner came home twenty minutes later. Since then the officers have bought their bread from her.
People trust her with other things, too. A postman learns from her who is on holiday. A nurse finds the key of an old man on the third floor there, who no longer hears the bell. And when a key has not moved for a week, the baker goes upstairs to look.
It happened twice this winter. The first time, the lady was at her daughter’s and had forgotten to say so. The second time, she had fallen in her kitchen. She is well. She comes again every morning, a little before seven, and checks that her key is in its place.
An agency wanted to make an app of it. She listened politely, and then she asked which of them would climb the stairs. They have not called again.
The baker will retire in three years. Her apprentice is learning the sourdough, the croissants and, on Mondays, the keys. He knows ninety of them. For the others, he says, he will need a little more time.`

/**
 * Only the id is required, so a case can leave out what it is meant to lack; `findByTitle` has to
 * allow for entries without a title because of this. The ids are short here and become full ones
 * at the end: `table` turns into `loose-ends/table+1:0=`. The `references` of `everything` already
 * name that full form, so renaming `table` would leave them pointing nowhere. Two cases must not
 * share an id, or `publishEntries` keeps only the later one. Within a case, too, the later of two
 * equal fields wins, whether spread in or written out.
 */
const articles: (Partial<UndatedEntry> & { id: string })[] = [
  {
    id: 'hostile',
    title: 'Harmless news <img src="missing" onerror="globalThis.hacked = true">',
    author: '<script>globalThis.hacked = true</script>Mallory',
    ...link('javascript:globalThis.hacked = true'),
    originId: 'javascript:globalThis.hacked = true',
    ...article(
      `<style>body { display: none }</style><script>globalThis.hacked = true</script>
<p onclick="globalThis.hacked = true">This article was written by somebody who means no good.</p>
<img src="missing" onerror="globalThis.hacked = true"><svg onload="globalThis.hacked = true"></svg>
<iframe src="https://stranger.example/" data-src="https://www.youtube.com/embed/decoy"></iframe>
<iframe srcdoc="<script>parent.hacked = true</script>"></iframe>
<p><a href="javascript:globalThis.hacked = true">Read on</a> or <a href="https://looseends.example/fine">read something else</a>.</p>
<form action="https://stranger.example/"><input name="password"><button>Log in again</button></form>
<div style="position: fixed; inset: 0; z-index: 99999">Nothing may lie over the app.</div>`,
    ),
  },
  {
    id: 'arabic',
    language: 'ar',
    title: '<div style="direction:rtl;text-align:right">المكتبة التي تفتح أبوابها قبل الفجر</div>',
    ...link('https://looseends.example/arabic'),
    ...article(
      '<p>في الساعة السادسة صباحًا يجلس أول قارئ قرب المدفأة ويفتح كتابه.</p><p>قالت أمينة المكتبة: «كنا نسأل الناس لماذا لا يأتون، وكان الجواب كلمة واحدة: الوقت».</p>',
      'rtl',
    ),
    visual: { url: picture('city', 'arabic'), width: 640, height: 400 },
  },
  {
    id: 'japanese',
    language: 'ja',
    title: '海の森は地図より速く北へ向かう',
    ...link('https://looseends.example/japanese'),
    ...article(
      '<p>海図には砂と書いてある。しかし潜水士の手は、手首ほどの太さの茎を握っている。海藻の森は一年に四キロずつ北へ進み、海図は十年に一度しか新しくならない。</p>',
    ),
  },
  {
    id: 'french',
    language: 'fr',
    title: 'Le dernier tramway attend désormais les boulangers',
    ...link('https://looseends.example/french'),
    ...article(
      '<p>À une heure moins onze, le numéro six s’arrête devant une pharmacie fermée. Il attend.</p>',
    ),
    translation: {
      title: 'The last tram now waits for the bakers',
      content: '<p>At eleven minutes to one, the number six stops outside a closed pharmacy. It waits.</p>',
    },
  },
  {
    id: 'no-title',
    ...link('https://looseends.example/no-title'),
    ...article('<p>This one forgot its title.</p>'),
  },
  { id: 'nothing', title: 'Nothing but a headline' },
  {
    id: 'long-title',
    title: `${'The headline that the editor wanted to shorten after lunch, '.repeat(5)}and Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft`,
    ...link('https://looseends.example/long-title'),
    ...article(`<p>${'word'.repeat(80)}</p>`),
  },
  {
    id: 'entities',
    title: 'Fish &amp; Chips &lt;3 — R&amp;D at AT&amp;T &quot;explained&quot;',
    ...link('https://looseends.example/?a=1&b=2#part'),
    ...article(
      `<p>AT&amp;T&rsquo;s caf&eacute; costs 5&nbsp;&euro; &hellip; and an unknown &thing; stays as it is.</p><img src="${picture('still', 'quotes')}" alt='The sign says "open"'>`,
    ),
  },
  {
    id: 'publisher-header',
    title: 'An article that brings its own headline',
    ...link('https://looseends.example/publisher-header'),
    ...article(
      `<div class="rarozare-header"><h1>An article that brings its own headline</h1><p>by its own author</p></div><p>Everything above this line comes from the publisher.</p>`,
    ),
  },
  {
    id: 'table',
    title: 'High water in eleven harbours, hour by hour',
    ...link('https://looseends.example/table'),
    ...article(
      `<table><thead><tr><th>Harbour</th>${Array.from({ length: 12 }, (_, hour) => `<th>${hour * 2}:00</th>`).join('')}</tr></thead><tbody>${[
        'Corrie',
        'Ness',
        'Marram',
        'Skarra',
      ]
        .map((harbour) => `<tr><td>${harbour}</td>${'<td>3.4 m</td>'.repeat(12)}</tr>`)
        .join('')}</tbody></table>
<p>Corrections by <a href="mailto:tides@looseends.example?subject=High water">mail</a>, by <a href=" TEL:+49 30 1234">phone</a> or by <a href="sms:+49301234">text message</a>.</p>`,
    ),
  },
  {
    id: 'code',
    title: 'Eleven lines that sort a queue',
    ...link('https://looseends.example/code'),
    ...article(
      `<pre><code class="language-js">function next(waiting, spaces) {
  if (spaces.length === 0) return []
  return waiting.slice(0, 2).map((car, i) =&gt; [car, spaces[i]]) // two at a time, as at a lock, however many others there are in the street
}</code></pre><p>See <a href="#note1">the note</a>.</p><p id="note1">The rule is a hundred years old.</p>`,
    ),
  },
  {
    id: 'many-pictures',
    title: 'Thirty pictures of the same hill',
    ...link('https://looseends.example/many-pictures'),
    ...article(
      `${Array.from({ length: 30 }, (_, day) => `<figure><img src="${picture('hills', `day-${day}`)}" srcset="${picture('hills', `day-${day}`)} 640w, ${picture('hills', `day-${day}-small`)} 320w"><figcaption>Day ${day + 1}</figcaption></figure>`).join('')}<img src="local-cloud:/pictures/articles/nobody/nothing/gone" alt="A picture that does not load">`,
    ),
    visual: { url: picture('hills', 'day-0') },
  },
  {
    id: 'pdf',
    title: 'Annual report of the harbour office (PDF)',
    ...link('local-cloud:/media/report.pdf', 'application/pdf'),
    originContentType: 'application/pdf',
    enclosure: [{ href: 'local-cloud:/media/report.pdf', type: 'application/pdf', length: 1563 }],
  },
  {
    id: 'linked',
    title: 'Everybody should read this',
    author: 'Wilma Ashby (@wilma)',
    ...link('https://looseends.example/posts/1'),
    ...article(
      '<p>Everybody should read this <a href="https://hedgerownotes.example/a-town-that-painted-its-rooftops-white-got-cooler-classrooms">white roofs</a></p>',
    ),
    linked: [
      {
        originContentType: 'text/html',
        title: 'A town that painted its rooftops white got cooler classrooms',
        author: 'Wilma Ashby',
        origin: { title: 'Hedgerow Notes' },
        visual: { url: picture('tiles', 'linked'), width: 640, height: 400 },
        content: { content: '<p>In June the thermometer in classroom 3b stood at thirty-four degrees.</p>' },
      },
      { originContentType: 'image/png', title: 'A picture, not an article' },
    ],
  },
  {
    id: 'thumbnails',
    title: 'Three thumbnails and no picture',
    ...link('https://looseends.example/thumbnails'),
    ...article('<p>The publisher sends its pictures beside the text, in three sizes.</p>'),
    thumbnail: [
      { url: picture('waves', 'thumbnail-small'), width: 120, height: 75 },
      { url: picture('waves', 'thumbnail-large'), width: 960, height: 600 },
      { url: picture('waves', 'thumbnail-unknown') },
    ],
  },
  {
    id: 'enclosures',
    title: 'Pictures that were attached, not set',
    ...link('https://looseends.example/enclosures'),
    ...article('<p>The larger one is not the one that the publisher means.</p>'),
    enclosure: [
      { href: picture('leaves', 'enclosure-large'), type: 'image/jpeg', width: 1200, height: 750 },
      {
        href: picture('city', 'enclosure-featured'),
        type: 'image/jpeg',
        width: 640,
        height: 400,
        featured: true,
      },
    ],
  },
  {
    id: 'full-content',
    title: 'A feed that stops in the middle of',
    ...link('https://looseends.example/full-content'),
    summary: { content: 'The feed has only the first sentence, and of that', direction: 'ltr' },
    rarozare: { partial: true },
    expandedInline: true,
    fullContent: `<p>The feed has only the first sentence, and of that not all. The rest was fetched from the page.</p><img src="${picture('orbit', 'full-content')}"><p>It turned out to be worth it.</p>`,
  },
  {
    id: 'edge-cache',
    title: 'A picture that comes in any size',
    ...link('https://looseends.example/edge-cache'),
    ...article('<p>Its copies are kept close to the reader.</p>'),
    visual: {
      url: picture('hills', 'edge-cache'),
      edgeCacheUrl: picture('hills', 'edge-cache'),
      expirationDate: Date.UTC(2099, 0),
      width: 1280,
      height: 800,
    },
  },
  {
    id: 'edge-cache-unsized',
    title: 'A picture that comes in any size and has none',
    ...link('https://looseends.example/edge-cache-unsized'),
    ...article('<p>Nobody has measured it.</p>'),
    visual: {
      url: picture('hills', 'edge-cache-unsized'),
      edgeCacheUrl: picture('hills', 'edge-cache-unsized'),
      expirationDate: Date.UTC(2099, 0),
    },
  },
  {
    id: 'everything',
    title: 'An article with everything at once',
    language: 'en',
    canonicalFeed: [{ streamId: looseEnds.id }],
    canonical: [{ href: 'https://looseends.example/everything', type: 'text/html' }],
    canonicalUrl: 'https://looseends.example/everything',
    ...link('https://looseends.example/everything?utm_source=feed'),
    originId: 'urn:uuid:6d7a5bb2-everything',
    author: 'Wilma Ashby, Joss Merriden',
    authorDetails: {
      username: 'wilma',
      fullname: 'Wilma Ashby',
      icon: 'local-cloud:/pictures/people/marta.svg',
    },
    ...article(
      `<p>Orrin and Corrie share a crane. Somebody broke into it from 192.0.2.44, in three steps.</p><img src="${picture('tiles', 'everything')}" width="640" height="400">`,
    ),
    visual: { url: picture('tiles', 'everything'), width: 640, height: 400, animated: true },
    entities: findMentions('Orrin and Corrie'),
    // The AI says some things twice.
    commonTopics: [findTopic('cyberattacks'), findTopic('cyberattacks'), findTopic('shipping')],
    businessEvents: [
      { id: 'nlp/f/businessEvent/partnership', label: 'Partnership', mentions: [{ text: 'share a crane' }] },
    ],
    cyberAttacks: [{ id: 'cyberattack/m/entity/crane' }],
    indicatorsOfCompromise: {
      mentions: [
        { id: 'nlp/f/entity/ioc:ip:192.0.2.44', text: '192.0.2.44', canonical: '192.0.2.44', type: 'ip' },
      ],
      mentionCounts: { ip: 1 },
      exports: ['csv'],
    },
    attackNavigator: { name: 'Crane', techniques: ['T1190'] },
    procedures: { items: [{ procedures: [{ text: 'Somebody broke into it from 192.0.2.44.' }] }] },
    references: { items: [{ entryId: 'loose-ends/table+1:0=', feedTitle: looseEnds.title }] },
    clusters: [{ id: 'topic/f/meme/crane' }],
    featuredMeme: { id: 'topic/f/meme/crane', label: 'The crane' },
    ixoSummary: { sentences: [{ text: 'Orrin and Corrie share a crane.' }] },
    filters: [{ searchQuery: 'crane', label: 'Crane', text: 'crane' }],
    mutedTerms: [{ label: 'Crane', text: 'crane' }],
    analysisFeedbackPrompt: { type: 'cyberAttack', predictedTarget: { text: 'a crane' }, confidence: 0.4 },
  },
  {
    id: 'uploaded',
    title: 'minutes-final-final.pdf',
    originContentType: 'application/pdf',
    createdBy: { fileId: 'minutes', application: 'uploads' },
    ...article('<p>A document that somebody in the team has uploaded.</p>'),
  },
  {
    id: 'film',
    title: 'The ferry, filmed from the pier (0:06)',
    ...link('https://looseends.example/film'),
    ...article('<p>It goes from left to right.</p>'),
    enclosure: [{ href: 'local-cloud:/media/ferry.webm', type: 'video/webm', length: 69_004 }],
  },
  {
    id: 'sound',
    title: 'The foghorn of Skarra, twice',
    ...link('https://looseends.example/sound'),
    ...article('<p>Wear headphones, or better don’t.</p>'),
    enclosure: [{ href: 'local-cloud:/media/foghorn.wav', type: 'audio/wav', length: 32_044 }],
  },
  {
    id: 'film-in-text',
    title: 'A film in the middle of the text',
    ...link('https://looseends.example/film-in-text'),
    ...article(
      `<p>First some words.</p><div class="rarozare-video" data-video="local-cloud:/media/ferry.webm"></div><p>Then some more.</p>
<video src="local-cloud:/media/ferry.webm" autoplay loop muted></video><p>And what used to be a GIF.</p>
<div class="rarozare-video" data-video="https://www.youtube.com/watch?v=skarraice10"></div>`,
    ),
  },
  {
    id: 'copy',
    title: 'Kelp forests are moving north faster than the maps',
    ...link('https://tidewright.example/kelp-forests-are-moving-north-faster-than-the-maps'),
    ...article('<p>Found at Tidewright: kelp forests are moving north faster than the maps.</p>'),
    duplicates: [
      {
        entryId: 'tidewright/kelp-forests-are-moving-north-faster-than-the-maps+1:0=',
        feedId: publishers.tidewright.id,
      },
    ],
  },
  {
    id: 'long-french',
    age: 24 * 24 * hour,
    language: 'fr',
    title: 'La boulangère qui garde les clés de tout un quartier',
    author: 'Odile Marchand',
    ...link('https://looseends.example/long-french'),
    ...article(paragraphs(keysInFrench)),
    translation: {
      title: 'The baker who keeps the keys of a whole neighbourhood',
      // Whatever is longer is translated when somebody asks for it.
      content: paragraphs(keysInEnglish.slice(0, 1600)),
    },
  },
]

/**
 * One article for each thing that goes wrong in real feeds. None of them may break the app, leave its own frame,
 * or set `hacked` on the page. They are old enough to keep out of the morning's news.
 */
export const looseEntries = articles.map(
  (article, place): UndatedEntry => ({
    age: (72 + place * 5) * hour,
    language: 'en',
    origin: originOf(looseEnds),
    ...article,
    id: `loose-ends/${article.id}+1:0=`,
  }),
)
