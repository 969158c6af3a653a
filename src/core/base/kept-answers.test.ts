import { expect, test, vi } from 'vitest'
import { KeptAnswers, stopWaiting } from './kept-answers'

test('all share one request, but who has waited too long is not left with it', async () => {
  const kept = new KeptAnswers<{ folders: string[] }>()
  const hang = vi.fn(() => new Promise<string[]>(() => {}))
  void kept.ask('folders', hang)
  void kept.ask('folders', hang)
  expect(hang).toHaveBeenCalledOnce()

  stopWaiting()
  expect(await kept.ask('folders', async () => ['Kitchen'])).toEqual(['Kitchen'])
  stopWaiting()
  expect(await kept.ask('folders', hang)).toEqual(['Kitchen'])
})
