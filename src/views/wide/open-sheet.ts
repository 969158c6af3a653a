import type { SheetKind } from '../../model/address/sheet-kinds'
import { encodeEntrySidePeek, encodeSidePeek } from '../../model/address/side-peek'
import { closeSidePeek, getSidePeek, webRouter } from '../../services/queries/web-router'

/** Opens a side panel over the current page. */
export function openSheet(kind: Exclude<SheetKind, 'entry'>, props: Record<string, unknown>) {
  open(encodeSidePeek(kind, props))
}

export function openEntrySheet(entryId: string) {
  open(encodeEntrySidePeek(entryId))
}

function open(s: string) {
  webRouter.navigate({ to: '.', search: (current) => ({ ...current, s }) })
}

/** Closes the side panel of an article that no longer exists. */
export function closeEntrySheet() {
  if (getSidePeek()?.sidePeekId === 'entry') closeSidePeek()
}
