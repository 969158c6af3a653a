/** Folders, boards, filters and the like have names without angle brackets. */
export function hasAngleBrackets(text: string): boolean {
  return /[<>]/.test(text)
}

export const AngleBracketsMessage = 'Avoid using < or  >'
