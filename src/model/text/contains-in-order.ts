/** Whether the text contains one word and, anywhere after it, another. */
export function containsInOrder(text: string, first: string, second: string): boolean {
  const start = text.indexOf(first)
  return start >= 0 && text.includes(second, start + first.length)
}
