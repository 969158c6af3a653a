/*
 * Writes an open panel as "kind:payload" and reads it back. The payload is JSON in base64url,
 * except for an article, whose id stands there as plain text. Parsing finds the kind first, since
 * it decides both how the payload is read and which checks its props must pass. Whatever fails on
 * the way yields undefined, not an error.
 */
import { isRecord } from '../is-record'
import { decodeBase64Url, encodeBase64Url } from '../text/base64-url'
import { type PropCheck, type SheetKind, sheetProps } from './sheet-kinds'

/** Which side panel of the website is open, and what it shows, as its address holds them. */
export interface SidePeek {
  sidePeekId: SheetKind
  sidePeekProps: Record<string, unknown>
}

/**
 * Doesn't check the props: `encodeSidePeek('cve')` gives a value that `parseSidePeek` turns down
 * for want of an id. Articles need `encodeEntrySidePeek`, because their payload is read back as
 * the id itself.
 */
export function encodeSidePeek(kind: SheetKind, props: Record<string, unknown> = {}): string {
  return `${kind}:${encodeBase64Url(JSON.stringify(props))}`
}

/** The id of an article stays readable. */
export function encodeEntrySidePeek(entryId: string): string {
  return `entry:${entryId}`
}

export function parseSidePeek(value: string): SidePeek | undefined {
  // Only the first colon separates. "entry:abc:1" gives the kind "entry", and the slice from 6 on
  // gives "abc:1".
  const [kind = ''] = value.split(':', 1)
  if (!isSheetKind(kind)) return undefined
  const props = readProps(kind, value.slice(kind.length + 1))
  if (!props) return undefined
  const issues = findIssues(kind, props)
  if (issues.length === 0) return { sidePeekId: kind, sidePeekProps: props }
  console.warn(`Invalid side peek props for "${kind}":`, issues)
  return undefined
}

function isSheetKind(kind: string): kind is SheetKind {
  // Looks at own keys only, or "constructor" would pass as a kind by inheritance.
  return Object.hasOwn(sheetProps, kind)
}

function readProps(kind: SheetKind, payload: string): Record<string, unknown> | undefined {
  if (kind === 'entry') return { id: payload }
  // Panels without props may leave the payload out; for others, the checks then report what is
  // missing.
  if (!payload) return {}
  try {
    const props: unknown = JSON.parse(decodeBase64Url(payload))
    // Valid JSON may also be a number or a text, which has no props to check.
    return isRecord(props) ? props : undefined
  } catch {
    return undefined
  }
}

/**
 * Goes through the props that the kind declares, so unknown ones raise no issue and are passed on
 * with the rest.
 */
function findIssues(kind: SheetKind, props: Record<string, unknown>): string[] {
  const checks: [string, PropCheck][] = Object.entries(sheetProps[kind])
  const issues = checks
    .filter(([name, check]) => !check(props[name]))
    .map(([name]) => `${name} is missing or wrong`)
  // Each of the two is optional by itself, so their checks can't see that one is there without the
  // other. The comparison is true for `{ id: 'a' }`, and false for both or neither.
  const isHalfSet = kind === 'refineWebAlert' && (props.id === undefined) !== (props.title === undefined)
  return isHalfSet ? [...issues, 'id and title must both be set or both omitted'] : issues
}
