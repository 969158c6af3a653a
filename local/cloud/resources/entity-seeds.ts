/** Something that the cloud's AI recognises in articles. */
export interface Entity {
  id: string
  label?: string
  type?: string
  description?: string
  knowledgeBaseUrl?: string
  [field: string]: unknown
}

/** An entity as an article carries it. */
export interface Mention {
  id: string
  label?: string
  type?: string
  salienceLevel: 'about' | 'mention'
  mentions?: { text: string }[]
  [field: string]: unknown
}

const security = { enterpriseFeatures: ['IxoSecurity'] }

const named: Entity[] = [
  {
    id: 'nlp/f/entity/wd:9001',
    label: 'Orrin Transit Office',
    type: 'org',
    description: 'runs the trams, buses and ferries of Orrin',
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
  {
    id: 'nlp/f/entity/gz:mal:tin-lantern',
    label: 'Tin Lantern',
    type: 'malwareFamily',
    ...security,
    supersededBy: { id: 'nlp/f/entity/gz:mal:glass-lantern' },
  },
  { id: 'nlp/f/entity/gz:camp:wet-ink', label: 'Operation Wet Ink', type: 'campaign', ...security },
  {
    id: 'nlp/f/entity/gz:mi:spearphishing-attachment',
    label: 'Spearphishing Attachment',
    type: 'mitreAttack',
    ...security,
    knowledgeBaseUrl: 'https://attack.example/techniques/spearphishing-attachment',
  },
  // Vulnerabilities come without label and type, as from the real cloud.
  {
    id: 'vulnerability/m/entity/CVE-2031-4410',
    cveid: 'CVE-2031-4410',
    description: 'A crafted timetable file lets a stranger run commands on the signal server of a harbour.',
    cvssV3: { baseScore: 9.1, attackVector: 'NETWORK', attackComplexity: 'LOW', availabilityImpact: 'HIGH' },
    exploits: [{ id: 'proof-of-concept' }],
    patched: true,
    trending: true,
  },
  { id: 'vulnerability/m/entity/CVE-2031-5500', description: 'Reserved; nothing is known yet.' },
  { id: 'nlp/f/businessEvent/funding', label: 'Funding Event', type: 'businessEvent' },
  { id: 'nlp/f/businessEvent/partnership', label: 'Partnership', type: 'businessEvent' },
]

const topicWords =
  'architecture astronomy baking banking bees biology birds cinema climate coast consumer-electronics consumer-rights ' +
  'cooking culture cycling design education energy engineering farming food-culture food-waste gardening health housing ' +
  'insurance investing justice libraries light-pollution local-government management markets materials mathematics music ' +
  'nature nutrition oceans parking physics public-finance public-transport recycling repair robotics safety sailing ' +
  'science semiconductors shipping small-business society software spaceflight sport travel urban-planning water weather work'

const malwareTypes =
  'adware backdoor bootkit botnet ddos-malware downloader-malware dropper exploit-kit infostealer keylogger ' +
  'mobile-malware ransomware remote-access-trojan resource-exploitation-malware rogue-security-software rootkit ' +
  'screen-capture-malware trojan virus webshell wiper-malware worm'

/** Everything the AI knows, by id. No reader can change it, so all worlds share it. */
export const entities: ReadonlyMap<string, Entity> = new Map(
  [
    ...named,
    ...topicWords
      .split(' ')
      .map((word) => ({ id: `nlp/f/topic/${word}`, label: labelOf(word), type: 'topic' })),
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
  const topic = entities.get(`nlp/f/topic/${word}`)
  if (!topic) throw new Error(`no such topic: ${word}`)
  return topic
}

const longestFirst = named
  .flatMap((entity) => (entity.label ? [{ ...entity, label: entity.label }] : []))
  .sort((one, other) => other.label.length - one.label.length)

/** Which entities a text names. A bank in Corrie is no mention of Corrie. */
export function findMentions(text: string): Mention[] {
  let rest = text
  return longestFirst.flatMap(({ id, label, type }) => {
    if (!rest.includes(label)) return []
    rest = rest.replaceAll(label, '')
    return [{ id, label, type, salienceLevel: 'mention', mentions: [{ text: label }] }]
  })
}

function labelOf(word: string): string {
  return word.charAt(0).toUpperCase() + word.slice(1).replaceAll('-', ' ')
}
