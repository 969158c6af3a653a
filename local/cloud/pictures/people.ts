/*
 * Builds small square portraits as SVG text from flat colours and a few fixed paths. A name picks
 * a row of colours and a cut, the cut picks the hair paths, and drawPerson sets both into one
 * template. Nothing is random, so the same name gives the same text on each call.
 */
import { mix } from './colours.ts'

interface Person {
  ground: string
  shirt: string
  skin: string
  hair: string
  cut: 'short' | 'long' | 'bun'
}

/**
 * The satisfies check tests each entry against Person but keeps the exact keys. With an annotation
 * of string keys, PersonName would widen to string and a misspelt name would compile.
 */
export const people = {
  mira: { ground: '#e4efe3', shirt: '#17703a', skin: '#e3b48f', hair: '#3a2a24', cut: 'bun' },
  ada: { ground: '#dfe3ee', shirt: '#4f568e', skin: '#7d4f37', hair: '#1d1715', cut: 'bun' },
  jonas: { ground: '#f3dfc8', shirt: '#8a4b3c', skin: '#efc9a5', hair: '#c07a3a', cut: 'short' },
  petra: { ground: '#dfe7d8', shirt: '#2f5d4a', skin: '#b97a56', hair: '#2b211d', cut: 'long' },
  // These praise the app on its welcome page.
  ines: { ground: '#f4e3d3', shirt: '#a65c3f', skin: '#e0ab84', hair: '#5a3420', cut: 'long' },
  tobias: { ground: '#dde8ea', shirt: '#37586a', skin: '#efc9a5', hair: '#8a6d55', cut: 'short' },
  marta: { ground: '#f1ecd2', shirt: '#6c9262', skin: '#6d4430', hair: '#1d1715', cut: 'bun' },
  rafael: { ground: '#e4e0f0', shirt: '#5f579b', skin: '#c78d66', hair: '#2b211d', cut: 'short' },
  linnea: { ground: '#dcebe6', shirt: '#4f8d8c', skin: '#f0cfb0', hair: '#d9b36a', cut: 'bun' },
  kwame: { ground: '#f6e2cf', shirt: '#dc6a41', skin: '#5b3826', hair: '#17110f', cut: 'short' },
} satisfies Record<string, Person>

export type PersonName = keyof typeof people

/** People without faces: hair, head, shoulders. */
export function drawPerson(name: PersonName): string {
  const { ground, shirt, skin, hair, cut } = people[name]
  const { behind, front } = cuts[cut]
  // SVG paints in the order of the text: ground, hair behind, shoulders, neck, head, then front
  // hair. Painting the hair behind any later would lay a long cut over the face.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40" width="120" height="120"><path d="M0 0h40v40H0Z" fill="${ground}"/><g fill="${hair}">${behind}</g><path d="M6 42c0-18 28-18 28 0Z" fill="${shirt}"/><path d="M16.5 22h7v6a3.5 3.5 0 0 1-7 0Z" fill="${mix(skin, '#000000', 0.12)}"/><circle cx="20" cy="17.5" r="7.5" fill="${skin}"/><g fill="${hair}">${front}</g></svg>`
}

const cuts: Record<Person['cut'], { behind: string; front: string }> = {
  short: {
    behind: '',
    front: '<path d="M12 17.5C10 6 30 6 28 17.5c-1-1.5-1.5-3-2-4.5-4 1-8 1-12 0-.5 1.5-1 3-2 4.5Z"/>',
  },
  long: {
    behind: '<path d="M11 27V16c0-11 18-11 18 0v11h-4V17c-4 0-8-1-9-3-1 2-1 3-1 4v9Z"/>',
    front: '<path d="M12 17c0-8 16-8 16 0-5 .5-9-1-10-3-1 2-3 3-6 3Z"/>',
  },
  bun: {
    behind: '',
    front: '<path d="M12 18c-1-11 17-11 16 0-2-1-3-3-4-5-3 3-8 4-12 5Z"/><circle cx="20" cy="7" r="3.5"/>',
  },
}
