/** One class attribute of all names that are there. */
export function classNames(...names: (string | 0 | false | null | undefined)[]) {
  return names.filter(Boolean).join(' ')
}
