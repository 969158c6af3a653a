import { isRecord } from './is-record'
import { truncate } from './text/shorten'

/** Checks a value from outside the app. Returns nothing when it has another type. */
export type Reader<Value> = (value: unknown) => Value | undefined

/** Replaces half a surrogate pair, which a text may contain after it was cut: `encodeURIComponent` would throw. */
export const readText: Reader<string> = (value) =>
  typeof value === 'string' ? value.toWellFormed() : undefined

/** For names, which are cut: browsers need minutes to lay out a name of many pages, above all an Arabic one. */
export const readLabel: Reader<string> = (value) => {
  const text = readText(value)
  return text && truncate(text, 2000)
}
export const readFlag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)
export const readNumber: Reader<number> = (value) => (typeof value === 'number' ? value : undefined)

export function readOneOf<Value extends string>(...values: Value[]): Reader<Value> {
  return (value) => values.find((known) => known === value)
}

// Most values are valid and returned as they are. Records and lists are only copied if something in them is wrong.

/** Leaves out items of a wrong type. */
export function readListOf<Item>(readItem: Reader<Item>): Reader<Item[]> {
  return (value) => {
    if (!Array.isArray(value)) return undefined
    if (value.every((item) => item !== undefined && readItem(item) === item)) return value
    return value.map(readItem).filter((item) => item !== undefined)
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

type FieldReaders<Value> = { [Name in keyof Value]-?: Reader<NonNullable<Value[Name]>> }
type RequiredName<Value> = {
  [Name in keyof Value]-?: undefined extends Value[Name] ? never : Name
}[keyof Value]

/** Leaves out fields of a wrong type. Returns nothing when a required field is missing. */
export function readRecordOf<Value extends object>(
  readers: FieldReaders<Value>,
  ...required: RequiredName<Value>[]
): Reader<Value> {
  const fields = Object.entries<Reader<unknown>>(readers)
  return (value) => {
    if (!isRecord(value)) return undefined
    let record = value
    for (const [name, read] of fields) {
      const field = value[name]
      const known = field === undefined ? undefined : read(field)
      if (known === field) continue
      if (record === value) record = { ...value }
      if (known === undefined) delete record[name]
      else record[name] = known
    }
    return required.every((name) => record[name as string] !== undefined) ? (record as Value) : undefined
  }
}
