/** Shift does not count: it belongs to the character. */
export function hasModifierKey(event: Pick<KeyboardEvent, 'altKey' | 'ctrlKey' | 'metaKey'>) {
  return event.altKey || event.ctrlKey || event.metaKey
}
