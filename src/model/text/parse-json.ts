/** The parsed JSON. Returns nothing when the text is not valid. */
export function safeParseJson(text: string | null | undefined): unknown {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
