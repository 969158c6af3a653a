import { holdsDrawing } from './address/web-address'
import { isRecord } from './is-record'
import { truncate } from './text/shorten'

/** Checks a value from outside the app. Returns nothing when it has another type. */
export type Reader<Value> = (value: unknown) => Value | undefined

/** Replaces half a surrogate pair, which a text may contain after it was cut: `encodeURIComponent` would throw. */
export const readText: Reader<string> = (value) =>
  typeof value === 'string' ? value.toWellFormed() : undefined

/** For texts with a fixed set of values. Which one it is isn't checked, because newer apps may know more of them. */
export const readWord = readText as <Word extends string>(value: unknown) => Word | undefined

/** What was cut, by what is left of it. */
const wholeTexts = new Map<unknown, string>()

/** Browsers need minutes to lay out a name of many pages, above all an Arabic one. */
const readCut =
  (length: number): Reader<string> =>
  (value) => {
    const text = readText(value)
    const shown = text && truncate(text, length)
    if (text && shown !== text) wholeTexts.set(shown, text)
    return shown
  }

export const readLabel = readCut(500)
export const readDescription = readCut(2000)

/** For `JSON.stringify`: what is saved again has its whole name, however little of it the app shows. */
export const restoreWhole = (_key: string, value: unknown) => wholeTexts.get(value) ?? value

/** For the address of a picture that a publisher has chosen. */
export const readPicture: Reader<string> = (value) => {
  const address = readText(value)
  return address && holdsDrawing(address) ? undefined : address
}

export const readFlag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)

/** Also reads a number that comes as a text, as some of the cloud's counts do. */
export const readNumber: Reader<number> = (value) => {
  if (typeof value !== 'string') return typeof value === 'number' ? value : undefined
  return value.trim() && !Number.isNaN(Number(value)) ? Number(value) : undefined
}

/** For ids and tokens that may come as numbers. */
export const readKey: Reader<string> = (value) =>
  typeof value === 'number' ? String(value) : readText(value)

/** For what is passed on as it is, or read later. */
export const readAnything: Reader<unknown> = (value) => value

export function readOneOf<Value extends string>(...values: Value[]): Reader<Value> {
  return (value) => values.find((known) => known === value)
}

// Most values are valid and returned as they are. Records and lists are only copied if something in them is wrong.

/** Leaves out items of a wrong type. */
export function readListOf<Item>(readItem: Reader<Item>): Reader<Item[]> {
  return (value) => {
    if (!Array.isArray(value)) return undefined
    let items: Item[] | undefined
    // Each item is read once: a second time would double with each level of lists within lists.
    for (const [index, item] of value.entries()) {
      const known = readItem(item)
      if (known !== item || known === undefined) items ??= value.slice(0, index)
      if (items && known !== undefined) items.push(known)
    }
    return items ?? value
  }
}

/** Reads a record whose field names are not known in advance. */
export function readTableOf<Value>(readValue: Reader<Value>): Reader<Record<string, Value>> {
  return (value) => {
    if (!isRecord(value)) return undefined
    const fields = Object.entries(value).map(([name, field]) => [name, readValue(field)] as const)
    return Object.fromEntries(fields.filter((field): field is [string, Value] => field[1] !== undefined))
  }
}

interface Needed<Value> {
  needed: Reader<Value>
}

/** Marks a field without which nothing can be done with its record: where it can't be read, the record can't be. */
export function needed<Value>(read: Reader<Value>): Needed<Value> {
  return { needed: read }
}

/** A field that is always there is `needed`, or its reader has a substitute: `(value) => readNumber(value) ?? 0`. */
type FieldReaders<Value> = {
  [Name in keyof Value]-?: ((value: unknown) => Value[Name]) | Needed<Value[Name]>
}

/** Leaves out fields of a wrong type, and keeps those that it doesn't know. */
export function readRecordOf<Value extends object>(readers: FieldReaders<Value>): Reader<Value> {
  const fields = Object.entries<Reader<unknown> | Needed<unknown>>(readers).map(([name, reader]) =>
    typeof reader === 'function'
      ? { name, read: reader, isNeeded: false }
      : { name, read: reader.needed, isNeeded: true },
  )
  return (value) => {
    if (!isRecord(value)) return undefined
    let record = value
    for (const { name, read, isNeeded } of fields) {
      const field = value[name]
      const known = read(field)
      if (known === undefined && isNeeded) return undefined
      if (known === field) continue
      if (record === value) record = { ...value }
      if (known === undefined) delete record[name]
      else record[name] = known
    }
    return record as Value
  }
}

/**
 * Reads the list that an answer is about. It may be left out when it is empty. Anything else in its place doesn't mean
 * that there is nothing, but that the answer can't be read.
 */
export function neededListOf<Item>(readItem: Reader<Item>): Needed<Item[]> {
  const read = readListOf(readItem)
  return needed((value) => read(value ?? []))
}

export const readTexts = readListOf(readText)

/** Something that is known by its id, and shown by its label. */
export const readLabelled = readRecordOf<{ id: string; label?: string }>({
  id: needed(readText),
  label: readLabel,
})
