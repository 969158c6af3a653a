import { startServices } from '../../../local/cloud/start-services.testing'

/** The reader in a test, as somebody who has no library beside their folders. */
export function startReader(...[member, fakes]: [Parameters<typeof startServices>[0], Fakes?]) {
  return startServices(member, ['reader', 'personalcollections', 'enterprisecollections'], {
    feeds: { askAllFeeds: async () => [] },
    tags: { askLabelsIndex: async () => ({}) },
    priorities: { askListPriorities: async () => [] },
    ...fakes,
  })
}

type Fakes = Parameters<typeof startServices>[2]
