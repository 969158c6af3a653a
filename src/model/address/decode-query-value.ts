/** A value as it stands in a query, where "+" is a blank. Throws for a broken "%". */
export function decodeQueryValue(value: string): string {
  return decodeURIComponent(value.replaceAll('+', '%20'))
}
