/** In letters. Scripts without blanks between words can be broken anywhere. */
const longWord = /[^\s\p{Ideographic}]{500}/gu

/** In letters, up to a blank. Browsers take minutes to lay out many pages of Arabic in one piece. */
const longText = /.{4000}\S*\s?/gs

/** Some fonts keep the browser busy for seconds with a word of thousands of letters, such as a file written in hex. */
export function breakLongWords(article: Node) {
  const texts = document.createTreeWalker(article, NodeFilter.SHOW_TEXT)
  const long: Text[] = []
  while (texts.nextNode()) {
    const text = texts.currentNode as Text
    // Much quicker than to look for letters of all scripts.
    if (text.length > 4000 || (text.length > 500 && /\S{500}/.test(text.data))) long.push(text)
  }
  for (const text of long) {
    const pieces = splitLongWords(text.data)
    text.replaceWith(
      ...pieces.flatMap((piece, place) => (place ? [document.createElement('wbr'), piece] : piece)),
    )
  }
}

/** The text in pieces, between which a line may end. */
export function splitLongWords(text: string): string[] {
  return splitAfter(text, longText).flatMap((piece) => splitAfter(piece, longWord))
}

function splitAfter(text: string, long: RegExp): string[] {
  const pieces: string[] = []
  let start = 0
  for (const { 0: letters, index } of text.matchAll(long)) {
    const end = index + letters.length
    pieces.push(text.slice(start, end))
    start = end
  }
  return [...pieces, text.slice(start)]
}
