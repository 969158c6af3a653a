import { vi } from 'vitest'
import { Resize } from '../../../core/device/resize'
import { Shortcuts } from '../../../core/device/shortcuts'

/** What drawers need of the app around them, and the given services; ends with the function that it answers. */
export function fakeDrawerHost(others: Record<string, unknown> = {}) {
  const shortcuts = new Shortcuts()
  const services: Record<string, unknown> = {
    preferences: { getPreference: () => 'yes' },
    resize: new Resize(),
    shortcuts,
    ...others,
  }
  vi.stubGlobal('corvane', { service: (name: string) => services[name] })
  shortcuts.load()

  const container = document.createElement('div')
  container.id = 'drawer-container'
  document.body.append(container)
  return () => {
    shortcuts.unload()
    container.remove()
  }
}
