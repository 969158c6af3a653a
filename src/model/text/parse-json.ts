/** Returns nothing when the text is not valid JSON. */
export function safeParseJson(text: string | null | undefined): unknown {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
