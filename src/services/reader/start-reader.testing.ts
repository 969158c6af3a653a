import { startServices } from '../../../local/cloud/start-services.testing'

/** Starts the reader for a test. The user has folders, but nothing else in their library. */
export function startReader(...[member, fakes]: [Parameters<typeof startServices>[0], Fakes?]) {
  return startServices(member, ['reader', 'personalcollections', 'enterprisecollections'], {
    feeds: { askAllFeeds: async () => [] },
    tags: { askLabelsIndex: async () => ({}) },
    priorities: { askListPriorities: async () => [] },
    ...fakes,
  })
}

type Fakes = Parameters<typeof startServices>[2]
