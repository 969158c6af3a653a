import { useEffect, useRef } from 'react'
import { useAsked } from '../../core/base/service-hooks'
import { unquotePhrase } from '../../model/ai/part-query'
import type { JSONEntry } from '../../model/entry/entry'
import { getTermLabel, type MuteFilterJson } from '../../model/library/mute-filter'

type MuteQuery = Pick<MuteFilterJson, 'salience' | 'streamId' | 'term'> & {
  /** Only articles that an existing filter has already hidden. */
  filteredOnly?: boolean
}

/** Up to `most` articles that a mute filter hides, with its words marked. */
export function useMutedEntries(query: MuteQuery | undefined, most: number) {
  const latest = useRef<object>(undefined)
  useEffect(() => {
    return () => {
      latest.current = undefined
    }
  }, [])

  return useAsked(
    async () => {
      const turn = {}
      latest.current = turn
      // Where few articles match, the cloud answers in many small pages. They are no longer asked for when the query
      // changes.
      return query && askEntries(query, most, () => latest.current === turn)
    },
    {},
    JSON.stringify([query, most]),
  )
}

async function askEntries(query: MuteQuery, most: number, isWanted: () => boolean): Promise<JSONEntry[]> {
  const word = unquotePhrase((getTermLabel(query.term) ?? '').replace(/^title:/, ''))
  const found: JSONEntry[] = []
  let continuation: string | undefined
  do {
    const page = await corvane.service('reader').askMutePreview(query, word, most, continuation)
    found.push(...page.entries)
    continuation = page.continuation
  } while (continuation && found.length < most && isWanted())
  return found.slice(0, most)
}
