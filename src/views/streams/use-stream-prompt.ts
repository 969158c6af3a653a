/*
 * Asks for a prompt and, once there is one, for a sponsor to fill it. The sponsor comes back
 * through an observer, not as the result of the request, so the prompt is returned bare at first
 * and with its data later.
 */
import { useEffect, useMemo, useState } from 'react'
import { useAsked, useServiceObserver } from '../../core/base/service-hooks'
import type { Sponsor, StreamPrompt } from '../../model/stream/stream-prompt'
import type { ListLook } from './prompts/prompt-place'

/** What stands between the articles of a stream, if anything does. */
export function useStreamPrompt({
  displayMode,
  layout,
  streamId,
}: ListLook & { streamId: string }): StreamPrompt | undefined {
  const place = `${displayMode} ${layout} ${streamId}`
  const { answer: prompt } = useAsked(() => corvane.service('prompts').askPrompt(), {}, place)
  const [sponsor, setSponsor] = useState<Sponsor>()
  // A null leaves the sponsor as it was.
  useServiceObserver('bsa', { onBSALoaded: (loaded: Sponsor | null) => loaded && setSponsor(loaded) })

  useEffect(() => {
    if (prompt) void corvane.service('bsa').askBSASponsor(streamId)
  }, [prompt, streamId])
  // Memoized, because lists that contain the prompt are rebuilt when its identity changes.
  return useMemo(() => (prompt && sponsor ? { ...prompt, data: sponsor } : prompt), [prompt, sponsor])
}
