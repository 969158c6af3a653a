import { findOverlayRoot } from './OverlayRoot'

/** Whether a sheet, a dialog or a popover lies over the page and the left drawer. */
export function doesAnythingFloat(): boolean {
  const hosts = [findOverlayRoot(), document.getElementById('drawer-container')]
  return hosts.some((host) => host && host !== document.body && host.childElementCount > 0)
}

/** Closes what lies on top, as the close key would. Answers whether there was anything. */
export function closeWhatFloats(): boolean {
  if (!doesAnythingFloat()) return false
  const target = document.activeElement ?? document.body
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true, cancelable: true }))
  target.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }))
  return true
}
