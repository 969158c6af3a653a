import { type InfiniteData, skipToken, useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useEffect } from 'react'
import { postForRecord } from '../../../core/base/http'
import { failWhenSlow } from '../../../core/base/tell-when-slow'
import type { JSONEntry } from '../../../model/entry/entry'
import { buildHighlightKeywords } from '../../../model/search/highlight-keywords'
import type { SearchOptions } from '../../../model/search/search-options'
import { canRunSearch, type SearchRequest } from '../../../model/search/search-request'
import { buildSearchTimeParams } from '../../../model/search/search-time-params'
import { Durations } from '../../../model/time/durations'
import { uniqueBy } from '../../../model/unique-by'
import { readStreamContents, type StreamPage } from '../../../services/reader/stream-page'

export interface ArticleSearch extends SearchRequest, Pick<SearchOptions, 'ranked' | 'time'> {}

export interface FoundArticles {
  /** Missing until the first page has come. */
  entries?: JSONEntry[]
  /** How many of the last pages have found nothing. */
  emptyPages?: number
  /** Of the last request. Nothing more is asked for until the reader wants it. */
  error: Error | null
  hasAll: boolean
  isLoading: boolean
  askAgain: () => void
  askMore: () => void
}

const Searches = ['search', 'powerSearch']

/** What a search finds, page by page. Without anything to look for, nothing is asked. */
export function useArticleSearch(search: ArticleSearch): FoundArticles {
  const canRun = canRunSearch(search)
  const queryClient = useQueryClient()
  const queryKey = canRun ? [...Searches, search] : ['powerSearchDisabled']
  const { data, error, fetchNextPage, hasNextPage, isFetching, isSuccess, refetch } = useInfiniteQuery({
    queryKey,
    queryFn: canRun
      ? ({ pageParam }) => {
          const page = askPage(search, pageParam)
          // As long as there is nothing to read, the view itself tells that it takes long.
          return pageParam ? failWhenSlow(page) : page
        }
      : skipToken,
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ continuation }) => continuation,
    select: readPages,
    staleTime: 10 * Durations.minute,
    gcTime: 10 * Durations.minute,
    // What somebody reads must not change by itself.
    refetchOnReconnect: false,
    refetchOnWindowFocus: false,
  })
  useForgottenSearches()

  const askNext = () => void fetchNextPage({ cancelRefetch: false })
  return {
    ...data,
    error,
    hasAll: isSuccess && !hasNextPage,
    isLoading: isFetching,
    async askAgain() {
      if (data) return askNext()
      // Otherwise it would wait for a request that hangs.
      await queryClient.cancelQueries({ queryKey })
      await refetch()
    },
    askMore() {
      if (hasNextPage && !isFetching && !error) askNext()
    },
  }
}

/** When the tab is left, the reader service forgets its articles, so searches can't be shown from the cache. */
function useForgottenSearches() {
  const queryClient = useQueryClient()
  useEffect(() => () => queryClient.removeQueries({ queryKey: Searches, type: 'inactive' }), [queryClient])
}

async function askPage(
  { layers, source, ...options }: ArticleSearch,
  continuation: string | undefined,
): Promise<StreamPage> {
  const url = `!{cloud}/v3/search/contents?count=40${buildSearchTimeParams(options, continuation)}`
  const contents = await postForRecord(url, readStreamContents, { layers, source })
  const highlightableKeywords = buildHighlightKeywords(layers)
  return corvane.service('reader').askParseJSONFeed(contents, { highlightableKeywords })
}

/** Articles that have come meanwhile push others to the next page. */
function readPages({ pages }: InfiniteData<StreamPage>) {
  const entries = uniqueBy(
    pages.flatMap(({ entries }) => entries),
    ({ id }) => id,
  )
  const emptyPages = pages.length - 1 - pages.findLastIndex((page) => page.entries.length > 0)
  return { entries, emptyPages }
}
