/** A PDF with a page for each text. Its first line is the heading. */
export function makeDocument(pages: string[]): Buffer<ArrayBuffer> {
  // Objects 1 to 3 are the catalogue, the page list and the font. Each page then takes two
  // numbers, itself and its drawing: 4 and 5, then 6 and 7.
  const first = 4
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, place) => `${first + place * 2} 0 R`).join(' ')}] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Times-Roman /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((text, place) => {
      const drawing = drawText(text)
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F 3 0 R >> >> /Contents ${first + place * 2 + 1} 0 R >>`,
        `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, place) => {
    // The length in letters is also the offset in bytes, because `latin1` writes one byte for
    // each. Another encoding would break the table and the stream lengths.
    const start = file.length
    file += `${place + 1} 0 obj\n${object}\nendobj\n`
    return `${String(start).padStart(10, '0')} 00000 n \n`
  })
  const size = objects.length + 1
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${places.join('')}`
  // The text is put together before it is appended, so `file.length` still points to where `xref`
  // begins.
  file += `${table}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file, 'latin1')
}

/** Nothing is measured: lines break after so many letters. */
function drawText(text: string): string {
  // Brackets enclose a string in a PDF, so those in the text need a backslash.
  const [heading = '', ...paragraphs] = text.split('\n').map((line) => line.replace(/[\\()]/g, '\\$&'))
  const lines = paragraphs.flatMap((paragraph) => [...(paragraph.match(/.{1,84}(?:\s|$)/g) ?? []), ''])
  // The `'` operator moves down by the 20 that `TL` sets, then draws.
  const body = lines.map((line) => `(${line.trim()}) ' `).join('\n')
  return `BT /F 26 Tf 72 750 Td (${heading}) Tj ET\nBT /F 13 Tf 20 TL 72 715 Td\n${body} ET`
}
