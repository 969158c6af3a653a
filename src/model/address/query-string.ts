type Values = Record<string, string | number | boolean | null | undefined>

/** A query of all values that are there. */
export function buildQueryString(values: Values): string {
  return Object.entries(values)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&')
}

/** A query of all values, absent ones too, whose keys start with the prefix; the keys stay as written. */
export function encodeQueryParams(values: Values, keyPrefix = ''): string {
  return Object.entries(values)
    .filter(([key]) => key.startsWith(keyPrefix))
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')
}

/** Of a repeated parameter the last value. Throws for what is not an absolute address. */
export function parseQueryParams(url: string): Record<string, string> {
  return Object.fromEntries(new URL(url).searchParams)
}
