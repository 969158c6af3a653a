interface ListOptions {
  addQuotes?: boolean
  conjunction?: string
  /** How many items are named; "more" stands for the rest. */
  limit?: number
  /** The item that stays without quotes. */
  noQuotesIndex?: number
  /** Says how many the rest are. */
  showLimitCount?: boolean
}

/** A list as an English phrase: "a and b", "a, b, and c", "a, b, and 2 more". */
export function joinList(items: readonly string[] | null | undefined, options: ListOptions = {}): string {
  if (!items?.length) return ''
  const { addQuotes, conjunction = 'and', limit = items.length, noQuotesIndex, showLimitCount } = options

  const pieces = items
    .slice(0, limit)
    .map((item, index) => (addQuotes && index !== noQuotesIndex ? `"${item}"` : item))
  const left = items.length - pieces.length
  if (left > 0) pieces.push(showLimitCount ? `${left} more` : 'more')

  if (pieces.length > 1) pieces.push(`${conjunction} ${pieces.pop()}`)
  return pieces.join(pieces.length > 2 ? ', ' : ' ')
}
