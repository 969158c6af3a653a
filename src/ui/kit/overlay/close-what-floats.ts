import { findOverlayRoot } from './OverlayRoot'

/** Closes what lies on top, as the close key would. Answers whether anything floats over the page. */
export function closeWhatFloats(): boolean {
  const hosts = [findOverlayRoot(), document.getElementById('drawer-container')]
  if (!hosts.some((host) => host && host !== document.body && host.childElementCount > 0)) return false
  const target = document.activeElement ?? document.body
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }))
  target.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
  return true
}
