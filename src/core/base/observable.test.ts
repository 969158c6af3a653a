import { afterEach, expect, test, vi } from 'vitest'
import { Observable } from './observable'

afterEach(() => vi.restoreAllMocks())

test('tells each observer in the way it listens', () => {
  const reader = new Observable<{ onRead: [id: number, count: number] }>('reader')
  const heard: unknown[] = []
  const named = {
    onRead: (...values: unknown[]) => heard.push(['named', ...values]),
    onEvent: () => heard.push('never'),
  }
  reader.registerObserver((event: string, ...values: unknown[]) => heard.push(['function', event, ...values]))
  reader.registerObserver(named)
  reader.registerObserver(named)
  reader.registerObserver({ onEvent: (...values: unknown[]) => heard.push(['any', ...values]) })
  const other = { onRead: undefined, onOther: () => heard.push('never') }
  reader.registerObserver(other)

  const expected = [
    ['function', 'onRead', 1, 2],
    ['named', 1, 2],
    ['any', 'onRead', 1, 2],
  ]
  reader.fire('onRead', 1, 2)
  expect(heard).toEqual(expected)
  reader.fireEach('onRead', [
    [1, 2],
    [1, 2],
  ])
  expect(heard).toEqual([expected, expected, expected].flat())
})

test('observers that come, go or fail during an event do not disturb the others', () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const reader = new Observable<{ onRead: [] }>()
  const heard: string[] = []
  const gone = { onRead: () => heard.push('gone') }
  const late = { onRead: () => heard.push('late') }
  reader.registerObserver({
    onRead() {
      reader.unregisterObserver(gone)
      reader.registerObserver(late)
      throw new Error('out of order')
    },
  })
  reader.registerObserver(gone)
  reader.registerObserver({ onRead: () => heard.push('last') })

  reader.fire('onRead')
  expect(heard).toEqual(['last'])
  reader.fire('onRead')
  expect(heard).toEqual(['last', 'last', 'late'])
})
