import { isRecord } from './is-record'
import { truncate } from './text/shorten'

/** Checks a value that has arrived. Returns nothing when it is of another type. */
export type Reader<Value> = (value: unknown) => Value | undefined

/** Half a surrogate pair, from a text that was cut, is replaced: `encodeURIComponent` would throw for it. */
export const readText: Reader<string> = (value) =>
  typeof value === 'string' ? value.toWellFormed() : undefined

/** What something is called. A name of many pages, above all an Arabic one, would keep the browser busy for minutes. */
export const readLabel: Reader<string> = (value) => {
  const text = readText(value)
  return text && truncate(text, 2000)
}
export const readFlag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)
export const readNumber: Reader<number> = (value) => (typeof value === 'number' ? value : undefined)

export function readOneOf<Value extends string>(...values: Value[]): Reader<Value> {
  return (value) => values.find((known) => known === value)
}

// Nearly all that arrives is valid and returned as it is. Only records and lists with something wrong are copied.

/** Items of a wrong type are left out. */
export function readListOf<Item>(readItem: Reader<Item>): Reader<Item[]> {
  return (value) => {
    if (!Array.isArray(value)) return undefined
    if (value.every((item) => item !== undefined && readItem(item) === item)) return value
    return value.map(readItem).filter((item) => item !== undefined)
  }
}

/** A record with names that nobody knows beforehand. */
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

/** Fields of a wrong type are missing from the record; without one of the required ones there is none. */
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
