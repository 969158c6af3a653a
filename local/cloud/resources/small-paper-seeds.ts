/*
 * Makes the lesser sources of the cloud: a written list of small papers, found by a name made from
 * their title, and local papers computed from a number. Both start from the defaults of `service`
 * and lay their own fields over them. Address, id and picture are derived from the title, so a new
 * title makes a different source. The lists are filled while the module loads, which is why the
 * constants they need stand above them.
 */
import { type PaletteName, palettes } from '../pictures/colours.ts'
import { hash, pick } from '../pictures/random.ts'
import { type Source, service } from './source-seeds.ts'

/**
 * Has to stay above `smallPapers`: building that list calls `pictured`, which reads this constant,
 * and reading it before its line has run would throw.
 */
const colours = Object.keys(palettes) as PaletteName[]

/**
 * Papers that nobody follows yet, by the name under which their articles stand in `articles/small-papers.md`. Their
 * topics are the English ones of the app's catalogue: each has several papers there.
 */
export const smallPapers: Record<string, Source> = Object.fromEntries(
  [
    smallPaper(
      'Tea and Timetables',
      'travel hospitality photography',
      'Slow trains and what to eat on them.',
    ),
    smallPaper('Second Platform', 'travel architecture history', 'Stations, and people who are early.'),
    smallPaper('Kerbside', 'automotive moto design', 'Cars and vans, as seen by those who repair them.'),
    smallPaper(
      'Two Wheels and a Flask',
      'moto travel automotive',
      'Motorcycles on roads that lead nowhere else.',
    ),
    smallPaper('Wet Paint', 'art design culture', 'Visits to studios where somebody is at work.'),
    smallPaper(
      'The Small Gallery',
      'art photography culture',
      'Exhibitions that can be seen in a lunch break.',
    ),
    smallPaper('Last Row', 'cinema culture media', 'Films, for people who stay until the lamps go on.'),
    smallPaper('Matinee', 'cinema history', 'Old films and where they were found.'),
    smallPaper('Margins', 'books writing culture', 'New books, read with a pencil.'),
    smallPaper('The Returned Book', 'books history education', 'News from the lending desk.'),
    smallPaper('Clause and Comma', 'law politics business', 'Judgments, explained without Latin.'),
    smallPaper('The Patient Notary', 'law real-estate finance', 'Wills, deeds and other long sentences.'),
    smallPaper(
      'Square Metre',
      'real-estate architecture decoration',
      'Who builds, who buys and who lives there.',
    ),
    smallPaper('Shelf Life', 'decoration diy crafts', 'Furniture out of what was there.'),
    smallPaper('Plain Rooms', 'decoration design architecture', 'Homes with less in them.'),
    smallPaper('Pocket Signal', 'smartphone tech telecom', 'Telephones, tested on our own stairs.'),
    smallPaper('Battery at Nine', 'smartphone tech gaming', 'What your telephone does while you don’t look.'),
    smallPaper('Warm-up', 'fitness health sport', 'Exercise for people with a job.'),
    smallPaper('Early Lengths', 'fitness sport health', 'Swimming before breakfast.'),
    smallPaper('Second Date', 'dating relationships writing', 'How it began, told by those who were there.'),
    smallPaper('Table for Two', 'dating food hospitality', 'Restaurants where you can hear each other.'),
    smallPaper('Well Put', 'communication marketing writing', 'Letters that people understand.'),
    smallPaper(
      'Plain Words',
      'communication leadership management',
      'How to say it to forty people at once.',
    ),
    smallPaper('Locked Twice', 'security tech smartphone', 'Safety online, for households.'),
    smallPaper(
      'Patchwork',
      'security programming vulnerabilities',
      'Updates, and why you should install them.',
    ),
    smallPaper(
      'Green Column',
      'finance private-equity economics',
      'The stock market at the pace of a reader.',
    ),
    smallPaper('Half a Share', 'finance private-equity entrepreneurship', 'Companies that belong to many.'),
    smallPaper(
      'First Hire',
      'entrepreneurship leadership management',
      'From one person to two, and on from there.',
    ),
    smallPaper('Shop Bell', 'retail business marketing', 'Shops, and the streets around them.'),
    smallPaper(
      'Found on Page One',
      'seo content-marketing marketing',
      'What search engines like this month.',
    ),
    smallPaper(
      'Long Copy',
      'content-marketing advertising writing seo',
      'Texts that sell by telling something.',
    ),
    smallPaper('Between the Ads', 'advertising media marketing', 'Campaigns that we remember a year later.'),
    smallPaper('Semicolon Club', 'programming tech data-science', 'Bugs, and the people who found them.'),
    smallPaper('Tidy Tables', 'data-science science programming', 'Figures that say what they seem to say.'),
    smallPaper('Thrust and Drag', 'aerospace science tech', 'What flies, and why it stays up.'),
    smallPaper('Ward Round', 'healthcare health science', 'News from hospitals, by those who work there.'),
    smallPaper('Small-print Pharmacy', 'pharma healthcare health', 'Medicines, and what the leaflet means.'),
    smallPaper('Deep Furrow', 'agriculture environment food', 'Farming, between the weather and the bank.'),
    smallPaper('Barrel and Pipe', 'oil economics environment', 'Oil and gas, and what comes after them.'),
    smallPaper('Chalk Dust', 'education science books', 'Schools that try something.'),
    smallPaper('Save Point', 'gaming comics tech', 'Games to be played on a Sunday.'),
    smallPaper('Gutter Space', 'comics art books', 'Comics, panel by panel.'),
    smallPaper('Side B', 'music culture history', 'The songs that nobody asked for.'),
    smallPaper('Pins and Needles', 'fashion crafts design', 'Clothes that are made to be mended.'),
    smallPaper('River Notes', 'ecology environment photography', 'Otters, herons and other neighbours.'),
    smallPaper('Why, Though', 'philosophy books science', 'One question a week, and no hurry.'),
    smallPaper('Bread First', 'cooking food health', 'Baking for people who forget the dough.'),
    smallPaper('The Long Ballot', 'politics history law', 'How places decide things.'),
    smallPaper('Drawing Board', 'architecture design creativity', 'Plans, and what became of them.'),
    smallPaper('Blank Page Friday', 'creativity writing art', 'For days on which nothing comes.'),
    smallPaper('One More Antenna', 'telecom tech business', 'Networks in places that are not worth it.'),
    smallPaper('Check-in', 'hospitality travel business', 'Hotels, from the other side of the desk.'),
    smallPaper('Werkbank', 'tech diy crafts', 'Reparieren statt wegwerfen.', 'de'),
    smallPaper('Halb Acht', 'politics business economics', 'Was in der Gemeinde beschlossen wurde.', 'de'),
    smallPaper('Am Gleis', 'travel photography', 'Unterwegs mit dem Zug.', 'de'),
  ].map((source) => [nameOf(source), source]),
)

/**
 * Split at the spaces, so a town is a single word. The space at the end of a row matters: without
 * it the last word would grow together with the first of the next row, as in `FenhopeGarrow`.
 */
const towns =
  'Orrin Corrie Marl Pallas Wend Ness Skarra Wickfield Holt Marram Tarn Ashby Brack Cawl Dunmere Eastry Fenhope ' +
  'Garrow Hythe Inver Jarrow Kelby Lorne Mossend Norrel Oxby Penrow Quayside Rusk Saltby Thorne Ullock Varne Wold ' +
  'Yarrow Zeal Alder Birk Combe Dray Elver Frith Gorse Haven Islip Keld Ling Mere Nab Orton'
/**
 * Single words as well, with the same space at the end of each row. A word that stood here twice
 * would give two papers the same title.
 */
const names =
  'Courier Observer Herald Gazette Echo Post Chronicle Mercury Times Argus Journal Advertiser Messenger Record ' +
  'Standard Telegraph Citizen Star Sentinel Examiner Leader Register Bulletin Tribune Review Monitor Recorder Voice ' +
  'Mail Express News Independent Reporter Guardian Beacon Despatch Notice Letter Almanac Bugle Clarion Comet Globe ' +
  'Lantern Mirror Pilot Planet Press Signal Sketch Spectator Sun Transcript Visitor Watchman Week World Yeoman Page Bell'
/**
 * 50 towns and 60 names make 3000 pairs. Whoever adds or removes a word changes that number, and
 * also the titles that many places stand for. `townPapers` reads both lists as the module loads,
 * so they must be ready before it.
 */
const [townList, nameList] = [towns.split(' '), names.split(' ')]

/** One of three thousand local papers, no two of which are called alike. */
export function townPaper(place: number): Source {
  // `place` is a whole number from 0 up. From 3000 on the titles repeat: 3000 is the Orrin Courier
  // again, like 0.
  const town = townOf(place)
  // How often the list of towns has been gone through: 0 for places 0 to 49, 1 for 50 to 99.
  const round = Math.floor(place / townList.length)
  // The name moves on by one with each town and by one more with each round, so neighbours differ
  // in both words and a town meets every name once in 60 rounds. Place 0 is the Orrin Courier, 1
  // the Corrie Observer, 50 the Orrin Observer and 51, with (1 + 1) % 60 = 2, the Corrie Herald.
  const title = `${town} ${nameList[((place % townList.length) + round) % nameList.length]}`
  // Replacing the first space is enough, as a title here has exactly one: Orrin Courier becomes
  // `orrincourier`.
  const host = title.toLowerCase().replace(' ', '')
  // The follower count stays at the 1 that `service` sets, far below the small papers, which start
  // at 300.
  const source = service(`https://${host}.example/feed`, { title, website: `https://${host}.example/` })
  // After the spread, because `service` has set an empty description and no topics.
  return { ...source, description: `What happens in ${town}.`, topics: ['news'], ...pictured(title) }
}

/**
 * The town alone, for places that go round the list: 0, 50 and 100 are all Orrin. The empty string
 * answers numbers outside the list, such as negative ones.
 */
export function townOf(place: number): string {
  return townList[place % townList.length] ?? ''
}

/** So many that a search for their topic finds more than it can show. */
export const townPapers = townList.map((_, place) => townPaper(place))

/**
 * Topics come as one string with spaces between them, so a topic of two words needs a hyphen:
 * `real-estate architecture decoration` gives three.
 */
function smallPaper(title: string, topics: string, description: string, language = 'en'): Source {
  // Only the letters a to z survive, so Check-in lives at `checkin`. The host is also part of the
  // id: two titles that differ merely in signs or spaces would be one source.
  const host = title.toLowerCase().replace(/[^a-z]/g, '')
  // The defaults of `service` come first, so that the language and the followers given here
  // replace them. The remainder adds at most 19 999, which makes 20 299 the highest count.
  return {
    ...service(`https://${host}.example/feed`, { title, website: `https://${host}.example/` }),
    description,
    topics: topics.split(' '),
    language,
    subscribers: 300 + (hash(title) % 20_000),
    ...pictured(title),
  }
}

/** Some have no picture. */
function pictured(title: string): Partial<Source> {
  // A title whose hash divides by 6 goes without. The empty object adds no keys when it is spread,
  // so both picture fields are absent and not merely undefined.
  if (hash(title) % 6 === 0) return {}
  // Scene and palette are both picked by the title, so no picture has to be stored with the paper.
  const scene = pick(['tiles', 'hills', 'waves', 'city', 'leaves', 'still', 'orbit'], title)
  // The title is the last part of the path and must be encoded: Why, Though becomes
  // `Why%2C%20Though`, and a slash in a title would otherwise start another part.
  const picture = `local-cloud:/pictures/articles/${pick(colours, title)}/${scene}/${encodeURIComponent(title)}`
  return { iconUrl: picture, visualUrl: picture }
}

/**
 * This is the key in `smallPapers`, and has to equal the name used in the file of articles. Should
 * two titles give the same key, the later paper silently replaces the earlier one.
 */
function nameOf({ title }: Source): string {
  // Signs go first and spaces turn into hyphens afterwards; the other way round the order would
  // not matter for hyphens, since the pattern puts those back. Why, Though gives `why-though`, and
  // Small-print Pharmacy gives `small-print-pharmacy`.
  return title
    .toLowerCase()
    .replace(/[^a-z ]/g, (sign) => (sign === '-' ? '-' : ''))
    .replaceAll(' ', '-')
}
