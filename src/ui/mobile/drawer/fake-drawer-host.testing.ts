import { type FakeTable, fakeServices } from '../../../core/base/fake-services.testing'
import { Resize } from '../../../core/device/resize'
import { Shortcuts } from '../../../core/device/shortcuts'

/** The services and elements that drawers need, and the given services. The returned function removes them. */
export function fakeDrawerHost(others: FakeTable = {}) {
  const shortcuts = new Shortcuts()
  fakeServices({
    preferences: { getPreference: () => 'yes' },
    resize: new Resize(),
    shortcuts,
    ...others,
  })
  shortcuts.load()

  const container = document.createElement('div')
  container.id = 'drawer-container'
  document.body.append(container)
  return () => {
    shortcuts.unload()
    container.remove()
  }
}
