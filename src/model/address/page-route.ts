import { buildQueryString } from './query-string'

/**
 * The route of a page by its type, as "entry", what it is about, and its parameters. Encodes once; `parseRoute` and
 * nobody else decodes.
 */
export function pageRoute(
  type: string,
  key?: string,
  query: Parameters<typeof buildQueryString>[0] = {},
): string {
  const path = key === undefined ? type : `${type}/${encodeURIComponent(key)}`
  const parameters = buildQueryString(query)
  return parameters ? `${path}?${parameters}` : path
}
