/*
 * Renders three labels against a stubbed fetch: a known id, an unknown one and none at all, which
 * shows how useEntity maps each case to a state of the query.
 */
import { QueryClientProvider } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { useEntity } from './entities'
import { queryClient } from './query-client'

function Label({ id }: { id?: string }) {
  const { data, isSuccess } = useEntity(id)
  return <p>{isSuccess ? (data?.label ?? 'unknown') : 'waiting'}</p>
}

test('a view reads entities by id, and asks for nothing without one', async () => {
  const fetchEntities = vi
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => Response.json([{ id: 'a', label: 'Tea' }]))
  const screen = await render(
    <QueryClientProvider client={queryClient}>
      <Label id="a" />
      <Label id="b" />
      <Label />
    </QueryClientProvider>,
  )
  // The unknown id still succeeds, with undefined data, while the label without an id stays
  // pending.
  await expect.poll(() => screen.container.textContent).toBe('Teaunknownwaiting')
  // Both ids are asked for in the same task, so the loader puts them into one request.
  expect(fetchEntities).toHaveBeenCalledTimes(1)
})
