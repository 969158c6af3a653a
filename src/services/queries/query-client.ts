import { QueryClient } from '@tanstack/react-query'
import { Durations } from '../../model/time/durations'

/** What views and services read by key. The root view clears it at every change of user. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: {
      staleTime: 5 * Durations.minute,
      retry: false,
      // Without a connection a query fails as any request does; it must not wait in silence for the network.
      networkMode: 'always',
    },
  },
})
