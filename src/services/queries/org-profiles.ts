/*
 * Loads the whole list of profiles under one key and lets every reader share it for an hour. The
 * hook picks a single profile out of that list, so showing several profiles takes no request for
 * each.
 */
import { queryOptions, useQuery } from '@tanstack/react-query'
import { getList } from '../../core/base/http'
import {
  needed,
  readLabel,
  readLabelled,
  readListOf,
  readRecordOf,
  readText,
} from '../../model/field-readers'
import { Durations } from '../../model/time/durations'
import { queryClient } from './query-client'

/** A list of companies, products or texts that the team keeps for its AI feeds. */
export interface OrgProfile {
  id: string
  label?: string
  type?: string
  description?: string
  entities?: { id: string; label?: string }[]
  content?: string
}

const readOrgProfile = readRecordOf<OrgProfile>({
  id: needed(readText),
  label: readLabel,
  type: readText,
  description: readText,
  entities: readListOf(readLabelled),
  content: readText,
})

const orgProfilesQuery = queryOptions({
  queryKey: ['orgProfiles', 'list'],
  // Without business access the query succeeds with an empty list and sends nothing.
  queryFn: async () =>
    corvane.hasBusinessAccess()
      ? getList('!{cloud}/v3/enterprise/entityLists?details=true', readOrgProfile)
      : [],
  staleTime: Durations.hour,
  gcTime: Durations.hour,
})

export function fetchOrgProfiles(): Promise<OrgProfile[]> {
  return queryClient.fetchQuery(orgProfilesQuery)
}

export function useOrgProfile(id: string | undefined) {
  return useQuery({
    ...orgProfilesQuery,
    enabled: Boolean(id),
    // An id that is not in the list gives undefined with a successful query, which differs from a
    // list that is still loading.
    select: (profiles) => profiles.find((profile) => profile.id === id),
  })
}
