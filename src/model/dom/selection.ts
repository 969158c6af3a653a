import { htmlToText } from '../text/html-text'

/** What the user has selected, as markup; empty when nothing is. */
export function getSelectionHtml(): string {
  const selection = getSelection()
  if (!selection?.rangeCount) return ''
  const paragraph = document.createElement('p')
  paragraph.append(selection.getRangeAt(0).cloneContents())
  return paragraph.innerHTML
}

/** The selection on one line. */
export function getSelectionPlainText(): string {
  return htmlToText(getSelectionHtml())
}

/** The selection as the web view writes it out, line breaks included. */
export function getSelectedText(): string {
  return String(getSelection() ?? '')
}
