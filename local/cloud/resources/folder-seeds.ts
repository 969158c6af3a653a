/*
 * Builds the folders a world starts with, for single accounts and for teams, as a map from folder
 * id to folder. The sources come from the neighbouring seed modules, and of each a folder keeps
 * just the id, plus a title where the folder gives its own. Ages are counted in days back from the
 * `now` that is passed in, except for two folders pinned to a fixed date. The owner is part of
 * each id, so the prefix before `/category/` decides whose folder it is.
 */
import type { CollectionJson } from '../../../src/model/library/collection'
import { Durations } from '../../../src/model/time/durations.ts'
import { feedIdOf } from './ai-feed-seeds.ts'
import { awaited, localPapers, looseEnds, outside, silent } from './other-source-seeds.ts'
import { drawbridge, publishers } from './source-seeds.ts'

/** A folder of sources: `user/<account>/category/<name>` or `enterprise/<team>/category/<name>`. */
export interface Folder extends CollectionJson {
  label: string
  /** A source may have another title here than it gives itself. */
  feeds: { id: string; title?: string }[]
}

const { day } = Durations

/** Folders from before the spring of 2025 hide what has been read, however late this world begins. */
const longAgo = Date.UTC(2024, 3, 12)

export function seedFolders(now: number): Map<string, Folder> {
  const {
    'lantern-street': lanternStreet,
    'pallas-dispatch': pallasDispatch,
    'hedgerow-notes': hedgerowNotes,
    'slow-signal': slowSignal,
    'saltbox-kitchen': saltboxKitchen,
    tidewright,
    copperfold,
    ledgerline,
  } = publishers
  // `voices` is whatever `outside` holds besides these two, so a source added there also turns up
  // in Ada's folder of voices.
  const { newsletter, keyword, ...voices } = outside
  // `more` is spread last and so wins over the computed fields: Kitchen replaces its plain feed
  // with a titled one, and the two oldest folders replace `created`. Without it, an age of 60
  // gives a folder made 60 days before `now`.
  const folder = (
    id: string,
    label: string,
    age: number,
    sources: { id: string }[],
    more: Partial<Folder> = {},
  ) => ({
    id,
    label,
    created: now - age * day,
    feeds: sources.map((source) => ({ id: source.id })),
    ...more,
  })

  const folders: Folder[] = [
    // The oldest folders are still named by their label, blanks and all.
    folder('user/mira/category/Slow news', 'Slow news', 800, Object.values(publishers), { created: longAgo }),
    folder(
      'user/mira/category/cities',
      'Cities',
      700,
      [lanternStreet, pallasDispatch, hedgerowNotes, ...Object.values(localPapers)],
      { created: longAgo },
    ),
    folder('user/mira/category/kitchen', 'Kitchen', 420, [saltboxKitchen], {
      feeds: [{ id: saltboxKitchen.id, title: 'Saltbox' }],
    }),
    folder('user/mira/category/science', 'Science', 90, [slowSignal, copperfold, tidewright, hedgerowNotes]),
    folder('user/mira/category/work', 'Work', 60, [
      ledgerline,
      copperfold,
      { id: feedIdOf('ports-and-piers') },
    ]),
    folder('user/mira/category/global.uncategorized', 'Uncategorized', 900, [
      newsletter,
      keyword,
      looseEnds,
      ...awaited,
      ...silent,
    ]),
    folder('user/ada/category/garden', 'Garden', 300, [hedgerowNotes, saltboxKitchen]),
    folder('user/ada/category/voices', 'Voices', 150, Object.values(voices)),
    folder('user/tomas/category/reading', 'Reading', 200, [slowSignal, lanternStreet, tidewright]),

    folder('enterprise/halyard/category/harbour', 'Harbour project', 240, [tidewright, pallasDispatch], {
      description: 'What we should know before the pier is rebuilt',
      users: [{ userId: 'mira' }, { userId: 'ada' }],
    }),
    folder('enterprise/halyard/category/shops', 'Small shops', 120, [ledgerline, lanternStreet], {
      users: [{ userId: 'jonas' }],
    }),
    folder('enterprise/halyard/category/fair', 'Last year’s fair', 500, [copperfold], {
      users: [],
      collectionArchived: true,
    }),
    folder(
      'enterprise/bastion/category/advisories',
      'Advisories',
      180,
      [drawbridge, { id: feedIdOf('paper-heron') }],
      { users: [{ userId: 'petra' }] },
    ),
    folder('user/petra/category/reading', 'Reading', 200, [copperfold, slowSignal]),
  ]
  // A map keeps the order of insertion, so the folders are listed as written above. Ids have to be
  // unique, since a second folder with the same id would replace the first.
  return new Map(folders.map((folder) => [folder.id, folder]))
}
