/** What the text says, or nothing when it is not JSON. */
export function safeParseJson(text: string | null | undefined): unknown {
  if (!text) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}
