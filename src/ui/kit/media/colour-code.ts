import highlighter from 'highlight.js/lib/core'
import json from 'highlight.js/lib/languages/json'
import xml from 'highlight.js/lib/languages/xml'

highlighter.registerLanguage('json', json)
highlighter.registerLanguage('xml', xml)

/** Markup with the code's text, escaped, in coloured pieces; nothing for another language. */
export function colourCode(code: string, language: string): string | undefined {
  return highlighter.getLanguage(language) && highlighter.highlight(code, { language }).value
}
