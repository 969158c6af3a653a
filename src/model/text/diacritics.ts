import { lettersBuiltOn } from './latin-letters'

const plainLetters = new Map(
  Object.entries(lettersBuiltOn).flatMap(([plain, letters]) => [...letters].map((letter) => [letter, plain])),
)

/** Whether the text contains what was typed, whatever the case and the accents. */
export function includesNormalized(text: string | null | undefined, query: string): boolean {
  return text ? normalizeText(text).includes(normalizeText(query)) : false
}

export function normalizeText(text: string): string {
  return foldDiacritics(text).toLowerCase()
}

/** Latin letters in their plain form, "Straße" as "Strasse"; other scripts stay, where a mark makes another letter. */
export function foldDiacritics(text: string): string {
  return text.replace(/(?!\p{ASCII})[\p{Script=Latin}Ⓐ-ⓩ]/gu, foldLetter)
}

function foldLetter(letter: string): string {
  const withoutMarks = letter.normalize('NFKD').replace(/\p{M}/gu, '')
  return plainLetters.get(letter) ?? plainLetters.get(withoutMarks) ?? withoutMarks
}
