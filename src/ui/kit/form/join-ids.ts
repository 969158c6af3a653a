/** What `aria-describedby` and its like take: the ids that are there, or nothing at all. */
export function joinIds(...ids: (string | false | undefined)[]) {
  return ids.filter(Boolean).join(' ') || undefined
}
