/** Formats a number as 999, "12K" or "1.3M". Returns nothing when the value is not a number. */
export function formatCompactNumber(value: number | null | undefined): string | number | undefined {
  if (value === null || value === undefined || Number.isNaN(value)) return undefined
  const size = Math.abs(value)
  if (size >= 1_000_000) return `${Math.round(value / 100_000) / 10}M`
  if (size >= 1000) return `${Math.floor(value / 1000)}K`
  return value
}
