import { isRecord } from './is-record'

/** Takes a value of one type out of what has arrived; nothing for any other type. */
export type Reader<Value> = (value: unknown) => Value | undefined

/** A text that was cut in the middle of a character can't be part of an address; it gets a whole one. */
export const readText: Reader<string> = (value) =>
  typeof value === 'string' ? value.toWellFormed() : undefined
export const readFlag: Reader<boolean> = (value) => (typeof value === 'boolean' ? value : undefined)
export const readNumber: Reader<number> = (value) => (typeof value === 'number' ? value : undefined)

export function readOneOf<Value extends string>(...values: Value[]): Reader<Value> {
  return (value) => values.find((known) => known === value)
}

/** Items of a wrong type are left out. */
export function readListOf<Item>(readItem: Reader<Item>): Reader<Item[]> {
  return (value) => {
    if (!Array.isArray(value)) return undefined
    const items: Item[] = []
    for (const element of value) {
      const item = readItem(element)
      if (item !== undefined) items.push(item)
    }
    return items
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

/**
 * A record with the given fields and no others. Fields of a wrong type are missing from it; without one of the
 * required ones there is no record.
 */
export function readRecordOf<Value extends object>(
  readers: FieldReaders<Value>,
  ...required: RequiredName<Value>[]
): Reader<Value> {
  const fields = Object.entries(readers) as [keyof Value & string, Reader<Value[keyof Value & string]>][]
  return (value) => {
    if (!isRecord(value)) return undefined
    const record: Partial<Value> = {}
    for (const [name, read] of fields) {
      const field = value[name] === undefined ? undefined : read(value[name])
      if (field !== undefined) record[name] = field
    }
    return required.every((name) => record[name] !== undefined) ? (record as Value) : undefined
  }
}
