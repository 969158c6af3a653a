import { afterEach, expect, test, vi } from 'vitest'
import { fakeServices } from './fake-services.testing'
import { hear } from './hear'

afterEach(() => vi.unstubAllGlobals())

test('one service hears another until it stops; what nobody tells does not compile', () => {
  const { personaltags } = fakeServices({ personaltags: {} })
  const onTagsChanged = vi.fn()
  const stop = hear('personaltags', { onTagsChanged })
  personaltags.fire('onTagsChanged')
  stop()
  personaltags.fire('onTagsChanged')
  expect(onTagsChanged).toHaveBeenCalledOnce()
  // @ts-expect-error: no service fires this event, and whoever listens for it must not compile.
  hear('personaltags', { onTagsChanged, onTagsRenamed: onTagsChanged })
})
