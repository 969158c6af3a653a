/*
 * Defines the shapes of priorities, mute filters and saved searches, and builds the ones that a
 * world starts with. The three seeding functions take the present time and count ages back from
 * it, so the same rules keep the same age whenever they are built. Priorities and saved searches
 * come as maps by id, mute filters as a list, since they have no id and are told apart by
 * isSameFilter. Each call builds new objects, so changing one set leaves another as it was.
 */
import type { Layer } from '../../../src/model/ai/layer'
import type { FilterJson } from '../../../src/model/library/filter'
import type { MuteFilterJson } from '../../../src/model/library/mute-filter'
import type { PriorityJson } from '../../../src/model/library/priority'
import { Durations } from '../../../src/model/time/durations.ts'

/** Lifts articles out of the streams it watches. */
export interface Priority extends PriorityJson {
  /**
   * Full ids, with the owner in front, such as user/mira/category/cities.
   */
  streamIds: string[]
  /**
   * Two priorities with the same layers in another order count as different when rules.ts looks
   * for duplicates.
   */
  layers: Layer[]
  active: boolean
}

/** Hides articles from one stream. */
export interface MuteFilter extends MuteFilterJson {
  /**
   * A filter that is switched off stays in the list, so it can be switched on again with its age
   * and author intact.
   */
  active: boolean
  /**
   * In the same unit as the time given to the seeding functions. It survives when the filter is
   * sent again.
   */
  created: number
}

/** A filter is known by its stream and its term. */
export function isSameFilter(one: MuteFilterJson, other: MuteFilterJson): boolean {
  // The first term decides what is compared. If it has an id, only the ids count, and labels or
  // texts may differ; otherwise the texts must be equal, letter for letter. A topic carries a
  // label but no text, so the plain text "Semiconductors" is not the same filter as the topic of
  // that name.
  const isSameTerm = one.term.id ? one.term.id === other.term.id : one.term.text === other.term.text
  // The stream id is compared as a whole: a filter on two streams joined by a comma differs from a
  // filter on either of them. Salience, duration and active play no part, so sending a filter with
  // another salience changes it instead of adding a second.
  return isSameTerm && one.streamId === other.streamId
}

/** A search that older clients saved. */
export interface Filter extends FilterJson {
  searchQuery: string
  /**
   * May be empty, as in the team's search for press releases below.
   */
  streamIds: string[]
}

const { day } = Durations
/**
 * Builds a topic in the form that both layers and mute terms take: topic('climate', 'Climate') has
 * the id nlp/f/topic/climate.
 */
const topic = (word: string, label: string) => ({ id: `nlp/f/topic/${word}`, label, type: 'topic' })

/**
 * Each id starts with the space that owns it, user/mira or enterprise/halyard for example.
 * Deleting in rules.ts relies on that prefix, so a new seed needs it too. The author is given
 * apart from the owner: mira has made one of the team's priorities.
 */
export function seedPriorities(now: number): Map<string, Priority> {
  const priorities: Priority[] = [
    {
      id: 'user/mira/priority/astronomy',
      label: 'Astronomy',
      streamIds: ['user/mira/category/Slow news'],
      layers: [{ type: 'matches', parts: [topic('astronomy', 'Astronomy')], salience: 'about' }],
      active: true,
      created: now - 200 * day,
      createdBy: 'mira',
    },
    {
      id: 'user/mira/priority/workshop',
      label: 'Like the workshop board',
      streamIds: ['user/mira/category/work'],
      layers: [{ type: 'likeBoard', boards: [{ id: 'user/mira/tag/workshop', label: 'For the workshop' }] }],
      active: true,
      created: now - 30 * day,
      createdBy: 'mira',
    },
    {
      id: 'user/mira/priority/elections',
      label: 'Elections',
      streamIds: ['user/mira/category/cities'],
      layers: [{ type: 'matches', parts: [topic('elections', 'Elections')], salience: 'about' }],
      active: false,
      created: now - 70 * day,
      createdBy: 'mira',
    },
    {
      id: 'enterprise/halyard/priority/water',
      label: 'High water',
      streamIds: ['enterprise/halyard/category/harbour'],
      layers: [
        {
          type: 'matches',
          parts: [topic('climate', 'Climate'), { text: 'high water' }],
          salience: 'mention',
        },
      ],
      active: true,
      created: now - 100 * day,
      createdBy: 'ada',
    },
    {
      id: 'enterprise/halyard/priority/partners',
      label: 'Our partners',
      streamIds: ['enterprise/halyard/category/harbour'],
      layers: [
        {
          type: 'matches',
          // An article matches by one of the list's own entities, which is then the cause.
          parts: [{ id: 'enterprise/halyard/entityList/partners', label: 'Partners', type: 'customTopic' }],
          salience: 'mention',
        },
      ],
      active: true,
      created: now - 45 * day,
      createdBy: 'mira',
    },
    {
      id: 'enterprise/bastion/priority/critical',
      label: 'Critical holes',
      streamIds: ['enterprise/bastion/category/advisories'],
      layers: [{ type: 'security', severities: ['HIGH'] }],
      active: true,
      created: now - 100 * day,
      createdBy: 'petra',
    },
  ]
  // Keys are taken from the ids, so key and id can't drift apart. Two seeds with one id would
  // leave only the later.
  return new Map(priorities.map((priority) => [priority.id, priority]))
}

export function seedMuteFilters(now: number): MuteFilter[] {
  // Age is in days: by('mira', 12) gives a filter that mira made twelve days before now.
  const by = (createdBy: string, age: number) => ({ createdBy, created: now - age * day })
  return [
    {
      streamId: 'user/mira/category/cities',
      term: { text: 'parking' },
      salience: 'mention',
      active: false,
      duration: 'month',
      ...by('mira', 12),
    },
    {
      // Paused, because it hides a third of the folder.
      streamId: 'user/mira/category/Slow news',
      term: { text: 'minutes' },
      salience: 'mention',
      active: false,
      ...by('mira', 25),
    },
    {
      streamId: 'user/mira/category/science',
      term: topic('semiconductors', 'Semiconductors'),
      salience: 'about',
      active: true,
      ...by('mira', 40),
    },
    {
      streamId: 'user/mira/category/global.all',
      term: { text: 'site:gossip.example' },
      salience: 'mention',
      active: true,
      ...by('mira', 300),
    },
    {
      // The folder is gone; the filter stayed.
      streamId: 'user/mira/category/football',
      term: { text: 'transfer' },
      salience: 'mention',
      active: true,
      ...by('mira', 500),
    },
    {
      streamId: 'user/mira/category/global.all,enterprise/halyard/category/global.all',
      term: { text: 'horoscope' },
      salience: 'about',
      active: true,
      ...by('mira', 80),
    },
    {
      streamId: 'enterprise/halyard/category/harbour',
      term: { text: 'regatta' },
      salience: 'mention',
      active: true,
      ...by('ada', 20),
    },
  ]
}

/**
 * Ids serve as stream ids as well, since rules.ts reads the matching articles by them.
 */
export function seedFilters(now: number): Map<string, Filter> {
  const filters: Filter[] = [
    {
      id: 'user/mira/filter/old-search',
      label: 'Interviews and pictures',
      searchQuery: 'interview OR "in pictures"',
      streamIds: ['user/mira/category/global.all'],
      active: true,
      created: now - 850 * day,
      createdBy: 'mira',
    },
    {
      id: 'enterprise/halyard/filter/old-search',
      label: 'Press releases',
      searchQuery: '"press release"',
      streamIds: [],
      active: true,
      created: now - 700 * day,
      createdBy: 'mira',
    },
  ]
  return new Map(filters.map((filter) => [filter.id, filter]))
}
