/** The count beside a row; "capped" means that the server stopped counting. */
export function formatUnreadCount(count: number | undefined, capped = false): string | undefined {
  if (!count) return undefined
  if (count > 999) return '1K+'
  return capped ? `${count}+` : `${count}`
}
