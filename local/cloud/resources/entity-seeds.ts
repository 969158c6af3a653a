/*
 * Defines the entities that the cloud's AI knows and finds them in texts. Several seed lists, the
 * word lists and the buckets are turned into one map by id when the module loads, so each list has
 * to be declared above that map. Texts are searched for the named entities and the vulnerabilities
 * alone; topics are reached by their word instead. Both ways give ids that the map can resolve.
 */
import { buckets } from './bucket-seeds.ts'

/** Something that the cloud's AI recognises in articles. */
export interface Entity {
  id: string
  /**
   * Vulnerabilities have no label, so code that reads from the map has to cope without one.
   */
  label?: string
  type?: string
  description?: string
  aliases?: string[]
  knowledgeBaseUrl?: string
  /**
   * Lets an entity carry details of its own kind, such as threatActorDetails. They are unknown to
   * the type checker and have to be narrowed before use.
   */
  [field: string]: unknown
}

/** An entity as an article carries it. */
export interface Mention {
  id: string
  label?: string
  type?: string
  /**
   * findMentions sets "mention" on everything it finds; it never decides that an article is about
   * something.
   */
  salienceLevel: 'about' | 'mention'
  mentions?: { text: string }[]
  [field: string]: unknown
}

/**
 * Spread into many entities, which then all hold the very same array. Changing it through one of
 * them would change it for the others.
 */
const security = { enterpriseFeatures: ['IxoSecurity'] }

/** What articles call by name. */
const named: (Entity & { label: string })[] = [
  {
    id: 'nlp/f/entity/wd:9001',
    label: 'Orrin Transit Office',
    type: 'org',
    description: 'runs the trams, buses and ferries of Orrin',
    aliases: ['OTO'],
    knowledgeBaseUrl: 'https://encyclopedia.example/orrin-transit-office',
  },
  {
    id: 'nlp/f/entity/wd:9002',
    label: 'Marram Institute',
    type: 'org',
    description: 'studies coasts and seas, with two boats and a jetty',
  },
  {
    id: 'nlp/f/entity/wd:9003',
    label: 'Tarn Observatory',
    type: 'org',
    description: 'an observatory whose telescope looks straight up',
  },
  { id: 'nlp/f/entity/wd:9004', label: 'Lakemark', type: 'org', description: 'makes chips beside a lake' },
  { id: 'nlp/f/entity/wd:9005', label: 'Pallas City Council', type: 'org' },
  { id: 'nlp/f/entity/wd:9006', label: 'Corrie Savings Bank', type: 'org', description: 'a bank with cake' },
  { id: 'nlp/f/entity/wd:9007', label: 'Guild of Northern Bakers', type: 'org' },
  { id: 'nlp/f/entity/wd:9008', label: 'Norvoice', type: 'org', description: 'a telephone company' },
  { id: 'nlp/f/entity/wd:9009', label: 'Norrel Energy', type: 'org', description: 'looks for oil and gas' },
  { id: 'nlp/f/entity/wd:9010', label: 'Ottry', type: 'org', description: 'supermarkets and mail order' },
  { id: 'nlp/f/entity/wd:9011', label: 'Halden', type: 'org', description: 'makes furniture' },
  {
    id: 'nlp/f/entity/wd:9050',
    label: 'Quayline',
    type: 'product',
    description: 'a signal server for ports',
  },
  { id: 'nlp/f/entity/wd:9051', label: 'Ferrule', type: 'product', description: 'a mail gateway' },
  {
    id: 'nlp/f/entity/gz:loc:9101',
    label: 'Orrin',
    type: 'location',
    description: 'a city of trams and hills',
  },
  {
    id: 'nlp/f/entity/gz:loc:9102',
    label: 'Wickfield',
    type: 'location',
    description: 'a small town with white roofs',
  },
  { id: 'nlp/f/entity/gz:loc:9103', label: 'Corrie', type: 'location', description: 'a harbour town' },
  {
    id: 'nlp/f/entity/gz:ta:paper-heron',
    label: 'Paper Heron',
    type: 'threatActor',
    aliases: ['TA-417'],
    ...security,
    threatActorDetails: {
      malpediaDescription: 'a group that waits for months in the mail of shipping companies',
      associatedMalwares: [{ id: 'nlp/f/entity/gz:mal:glass-lantern', label: 'Glass Lantern' }],
    },
  },
  {
    id: 'nlp/f/entity/gz:mal:glass-lantern',
    label: 'Glass Lantern',
    type: 'malwareFamily',
    ...security,
    malwareDetails: {
      malpediaDescription: 'a loader that hides its orders in pictures of harbours',
      associatedThreatActors: [{ id: 'nlp/f/entity/gz:ta:paper-heron', label: 'Paper Heron' }],
    },
  },
  { id: 'nlp/f/entity/gz:camp:wet-ink', label: 'Operation Wet Ink', type: 'campaign', ...security },
  {
    id: 'nlp/f/entity/gz:mi:spearphishing-attachment',
    label: 'Spearphishing Attachment',
    type: 'mitreAttack',
    ...security,
    knowledgeBaseUrl: 'https://attack.example/techniques/spearphishing-attachment',
  },
  { id: 'nlp/f/entity/gz:mi:scheduled-task', label: 'Scheduled Task', type: 'mitreAttack', ...security },
  { id: 'nlp/f/entity/gz:mi:steganography', label: 'Steganography', type: 'mitreAttack', ...security },
]

interface Vulnerability extends Entity {
  cveid: string
  /**
   * Left out while nobody has rated the vulnerability; findMentions then gives an estimate in
   * place of a score.
   */
  cvssV3?: { baseScore: number; [detail: string]: unknown }
  /**
   * Leave it out where no exploit is known. An empty list would still count as having one, because
   * findMentions only checks that the field is there.
   */
  exploits?: { id: string }[]
}

/** They come without label and type, as from the real cloud. */
const vulnerabilities = [
  vulnerability('CVE-2025-904410', {
    description: 'A crafted timetable file lets a stranger run commands on the signal server of a harbour.',
    cvssV3: { baseScore: 9.1, attackVector: 'NETWORK', attackComplexity: 'LOW', availabilityImpact: 'HIGH' },
    exploits: [{ id: 'in-the-wild' }],
    patched: true,
    trending: true,
    smallGraphUrl: 'local-cloud:/pictures/timelines/signal-server.svg',
  }),
  vulnerability('CVE-2025-905120', {
    description: 'Home routers can be taken over from outside, without a password.',
    cvssV3: { baseScore: 8.8, attackVector: 'NETWORK', attackComplexity: 'LOW' },
    exploits: [{ id: 'in-the-wild' }],
    patched: true,
  }),
  vulnerability('CVE-2025-905500', {
    description: 'Three dots in a path get round the login of a mail gateway. Not rated yet.',
    exploits: [{ id: 'proof-of-concept' }],
  }),
  vulnerability('CVE-2025-903377', {
    description: 'Customers can read the tickets of other customers.',
    cvssV3: { baseScore: 6.5, attackVector: 'NETWORK', attackComplexity: 'LOW' },
    patched: true,
  }),
]

/**
 * Makes the id from the CVE number: "CVE-2025-903377" becomes
 * "vulnerability/m/entity/CVE-2025-903377". The type of the details leaves out both fields, since
 * the details are spread last and would overwrite them.
 */
function vulnerability(cveid: string, details: Omit<Vulnerability, 'id' | 'cveid'>): Vulnerability {
  return { id: `vulnerability/m/entity/${cveid}`, cveid, ...details }
}

/**
 * Known by id but not looked for in texts: an article that says "Partnership" or "Tin Lantern"
 * gets no mention from findMentions.
 */
const unnamed: Entity[] = [
  {
    id: 'nlp/f/entity/gz:mal:tin-lantern',
    label: 'Tin Lantern',
    type: 'malwareFamily',
    ...security,
    supersededBy: { id: 'nlp/f/entity/gz:mal:glass-lantern' },
  },
  ...Object.entries({
    productLaunch: 'Product Launch',
    partnership: 'Partnership',
    funding: 'Funding Event',
    'mergers-acquisitions': 'Mergers and Acquisitions',
    'location-expansions': 'Location Expansion',
    'regulatory-changes': 'Regulatory Change',
  }).map(([name, label]) => ({ id: `nlp/f/businessEvent/${name}`, label, type: 'businessEvent' })),
]

/**
 * Split at single spaces, so each piece but the last has to end with one. Without it the last word
 * of a line and the first of the next would melt into one topic; a double space would add a topic
 * with no name.
 */
const topicWords =
  'advertising aerospace archaeology architecture astronomy baking banking bees biology birds books business ' +
  'cinema climate coast comics consumer-electronics consumer-rights cooking crafts culture cycling data-science ' +
  'design diy education elections energy engineering entrepreneurship farming fashion finance food-culture ' +
  'food-safety food-waste gaming gardening health history housing insurance investing justice libraries light-pollution ' +
  'local-government malware management marketing markets materials mathematics media medicine music nature ' +
  'nutrition oceans parking philosophy phishing photography physics private-equity psychology public-finance ' +
  'public-transport ransomware recycling relationships repair retail robotics safety sailing science ' +
  'semiconductors seo shipping small-business society software spaceflight sport telecom travel urban-planning ' +
  'vulnerabilities water weather work writing'

/**
 * This only changes the type of words that are in the list of topics too. A word that stands here
 * alone creates no entity.
 */
const technologies = ['data-science', 'robotics', 'semiconductors', 'software']

/** Topics that the app knows by their number. */
const numberedTopics = new Map([
  [
    'indicators',
    { id: 'nlp/f/topic/1832', label: 'Indicators of Compromise', type: 'indicatorOfCompromise' },
  ],
  ['cyberattacks', { id: 'nlp/f/topic/4009', label: 'Cyberattacks', type: 'cyberEvent' }],
  ['threat-reports', { id: 'nlp/f/topic/4051', label: 'Threat Intelligence Reports', type: 'contentType' }],
  ['proof-of-exploit', { id: 'nlp/f/topic/7002', label: 'Proof of Exploit', type: 'topic' }],
])

/**
 * Split like the topics. "ransomware" is in both lists, but the ids differ,
 * "nlp/f/topic/ransomware" and "nlp/f/entity/gz:ransomware", so neither replaces the other in the
 * map.
 */
const malwareTypes =
  'adware backdoor bootkit botnet ddos-malware downloader-malware dropper exploit-kit infostealer keylogger ' +
  'mobile-malware ransomware remote-access-trojan resource-exploitation-malware rogue-security-software rootkit ' +
  'screen-capture-malware trojan virus webshell wiper-malware worm'

/** Everything the AI knows, by id. No reader can change it, so all worlds share it. */
export const entities: ReadonlyMap<string, Entity> = new Map(
  [
    ...named,
    ...vulnerabilities,
    ...unnamed,
    ...buckets.map(({ id, label, sources }) => ({
      id: `nlp/f/publicationBucket/${id}`,
      label,
      type: 'publicationBucket',
      topFeedIds: sources.map((source) => source.id),
    })),
    ...numberedTopics.values(),
    ...topicWords.split(' ').map((word) => ({
      id: `nlp/f/topic/${word}`,
      label: labelOf(word),
      type: technologies.includes(word) ? 'technology' : 'topic',
    })),
    ...malwareTypes.split(' ').map((word) => ({
      id: `nlp/f/entity/gz:${word}`,
      label: labelOf(word),
      type: 'malwareType',
      ...security,
    })),
  ].map((entity) => [entity.id, entity]),
)

/** The topic of that word. */
export function findTopic(word: string): Entity {
  // Numbered topics have to be asked by word first, because their ids do not contain it:
  // "indicators" is "nlp/f/topic/1832". A word like "phishing" is found by the second lookup.
  const topic = numberedTopics.get(word) ?? entities.get(`nlp/f/topic/${word}`)
  // An unknown word stops the caller at once, so a misspelt topic does not slip through as
  // undefined.
  if (!topic) throw new Error(`no such topic: ${word}`)
  return topic
}

/**
 * Long names have to be tried before the shorter ones inside them: "Corrie Savings Bank" with 19
 * characters comes before "Corrie" with 6.
 */
const longestFirst = named.toSorted((one, other) => other.label.length - one.label.length)

/** Which entities a text names. A bank in Corrie is no mention of Corrie. */
export function findMentions(text: string): Mention[] {
  // Loses each name as it is found, while the text itself stays whole for the search for
  // vulnerabilities.
  let rest = text
  const names = longestFirst.flatMap(({ id, label, type }): Mention[] => {
    // Case matters, and word borders do not: "Haldens" names Halden. Aliases are not tried, so
    // "OTO" alone finds nothing.
    if (!rest.includes(label)) return []
    // From "Orrin Transit Office closes a street in Orrin" this leaves " closes a street in
    // Orrin", so the city is still found by itself. Had the text named only the office, nothing
    // would be left for the city to match.
    rest = rest.replaceAll(label, '')
    // One mention for each entity, however often the text repeats its name.
    return [{ id, label, type, salienceLevel: 'mention', mentions: [{ text: label }] }]
  })
  // Vulnerabilities are found by their CVE number. CVE-2025-905500 has no rating, so it gets no
  // score, the estimate "HIGH" and hasExploit true; CVE-2025-903377 gets the score 6.5, no
  // estimate and hasExploit false.
  const holes = vulnerabilities
    .filter(({ cveid }) => text.includes(cveid))
    .map(
      ({ id, cveid, cvssV3, exploits }): Mention => ({
        id,
        label: cveid,
        type: 'vulnerability',
        salienceLevel: 'mention',
        mentions: [{ text: cveid }],
        vulnerabilityInfo: {
          cvssScore: cvssV3?.baseScore,
          // The AI's guess, for as long as nobody has rated it.
          cvssCategoryEstimate: cvssV3 ? undefined : 'HIGH',
          hasExploit: exploits !== undefined,
        },
      }),
    )
  return [...names, ...holes]
}

/**
 * Capitalises the first letter and opens up hyphens: "data-science" becomes "Data science".
 * Abbreviations get no special care, so "seo" becomes "Seo".
 */
function labelOf(word: string): string {
  return word.charAt(0).toUpperCase() + word.slice(1).replaceAll('-', ' ')
}
