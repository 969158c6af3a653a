/*
 * Runs the highlight controller on real elements: selections become annotations, while
 * annotations, summary sentences and topics are drawn into the text. open fills a shared element
 * and fakes the services, highlight makes an annotation, and read turns the drawn result into a
 * string with brackets. The faked reader changes the entry and then fires its event, from which
 * the drawing after an addition or a deletion follows. The signs behind the highlights show once
 * HighlightMarkers is rendered with the same controller.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import type { Annotation, EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { HighlightMarkers } from './HighlightMarkers'
import { HighlightController } from './highlight-controller'

/**
 * Shared by the tests and refilled by open. It has to be in the document, or nothing in it could
 * be selected or visible.
 */
const body = document.createElement('div')
document.body.append(body)

const ada = { userId: 'ada', name: 'Ada' }
const ben = { userId: 'ben', name: 'Ben' }

function open(html: string, json: Partial<EntryJson> = {}, ixoHighlightsPref = 'yes') {
  body.innerHTML = html
  const entry = makeEntry(json)
  const services = fakeServices({
    preferences: { getPreference: () => ixoHighlightsPref },
    reader: {
      askLookupEntry: async () => entry,
      askAddAnnotation: vi.fn(async (_entry, note) => {
        // Changes the very entry that askLookupEntry gives, and does so before the event, so that
        // whoever looks it up on hearing the event finds the new note.
        entry.addAnnotation({ id: 'new', authorUser: ada, ...note } as Annotation)
        services.reader.fire('onEntryAnnotationsChanged', 'entry')
      }),
      askDeleteAnnotation: vi.fn(async (_entryId, id) => {
        entry.deleteAnnotation(id)
        services.reader.fire('onEntryAnnotationsChanged', 'entry')
      }),
    },
  })
  return { controller: new HighlightController(entry, body), reader: services.reader }
}

const highlight = (id: string, text: string, start: number, authorUser = ada): Annotation => ({
  id,
  authorUser,
  highlight: { text, start, end: start + text.length, version: 1 },
})

/** The text with "[" and "]" around what people have marked, "{" and "}" around what the AI has. */
function read() {
  const copy = body.cloneNode(true) as HTMLElement
  for (const marker of copy.querySelectorAll('.HighlightMarker')) marker.remove()
  for (const piece of copy.querySelectorAll('.TextHighlight')) piece.replaceWith(`[${piece.textContent}]`)
  // The AI's pieces have to come without the plain TextHighlight class, or the loop above would
  // have put them in square brackets.
  for (const piece of copy.querySelectorAll('.TextHighlight--ixo'))
    piece.replaceWith(`{${piece.textContent}}`)
  return copy.textContent
}

// A selection left by one test would otherwise reach into the next.
beforeEach(() => getSelection()?.removeAllRanges())

test('a selection over two paragraphs and a link is kept, drawn, and taken away without a trace', async () => {
  const html = '<p>The <a href="#a">last tram</a> waits.</p>\n<p>Nobody speaks.</p>'
  const { controller, reader } = open(html)
  await controller.render()
  const [first, second] = body.querySelectorAll('p')
  // Backwards.
  getSelection()?.setBaseAndExtent(
    second?.firstChild as Text,
    6,
    first?.querySelector('a')?.firstChild as Text,
    5,
  )
  // add has to take in the selection before it first waits, as the selection is cleared right
  // after the call.
  const adding = controller.add()
  getSelection()?.removeAllRanges()
  await adding
  // Offsets count the characters of the text nodes: "The last " makes 9, "tram waits." leads to
  // 20, the line break between the paragraphs to 21 and "Nobody" to 27. The kept text has two line
  // breaks there, so it is one character longer than end minus start.
  expect(reader.askAddAnnotation).toHaveBeenCalledWith(expect.anything(), {
    comment: '',
    contextStream: undefined,
    highlight: { start: 9, end: 27, text: 'tram waits.\n\nNobody', version: 1 },
  })
  // One piece for each text node, as a single element could not reach from inside the link into
  // the next paragraph.
  await expect.poll(read).toBe('The last [tram][ waits.]\n[Nobody] speaks.')

  await render(<HighlightMarkers controller={controller} />)
  await page.getByRole('img', { name: 'Ada' }).click()
  await page.getByRole('button', { name: 'Delete highlight' }).click()
  await expect.poll(() => body.innerHTML).toBe(html)
  expect(reader.askDeleteAnnotation).toHaveBeenCalledWith('entry', 'new')
})

test('what is selected stays selected while highlights are drawn; of a title and a newsletter the text is kept', async () => {
  const html =
    '<h1>Trams</h1><section><p style="text-transform: uppercase">The last</p><p style="display: none">Ad</p><p>tram <b>waits</b>.</p></section>'
  const { controller, reader } = open(html, {
    annotations: [highlight('1', 'THE LAST\n\ntram', 0)],
    ixoSummary: { sentences: [{ text: 'waits' }] },
  })
  const text = body.querySelector('section') as HTMLElement
  // Covers the section alone, so its offsets begin behind the title. What it draws comes from
  // askLookupEntry, which gives the entry made by open.
  const inText = new HighlightController(makeEntry(), text)
  controller.destroy()
  const [title, end] = [body.querySelector('h1')?.firstChild, body.querySelector('b')?.firstChild] as Text[]
  // Runs backwards from the bold word into the title; the drawing has to keep this direction, too.
  getSelection()?.setBaseAndExtent(end as Text, 4, title as Text, 2)
  const words = String(getSelection())
  expect(words).toMatch(/^ams\s+THE LAST\s+tram wait$/)
  await inText.render()
  expect(read()).toBe('Trams[The last][Ad][tram] {waits}.')
  expect([String(getSelection()), getSelection()?.focusNode]).toEqual([words, title])

  await inText.add()
  // The part in the title is cut off. "The last" is 8 characters, "Ad" 2, "tram " 5 and "wait" 4,
  // which makes 19. The text is that of the nodes: without the capitals of the style, with the
  // hidden word, and with a blank between paragraphs.
  const kept = { start: 0, end: 19, text: 'The last Ad tram wait', version: 1 }
  expect(reader.askAddAnnotation).toHaveBeenCalledWith(
    expect.anything(),
    expect.objectContaining({ highlight: kept }),
  )
})

// The text has "tram" at 4 and 18. From 6, the one at 4 is nearer; " tram" at 17 is drawn without
// its blank; "A TRAM" from 15 is found at 16. A start beyond the end finds nothing, though the
// word occurs.
test.each([
  ['where it was', 'tram', 4, '<p>The [tram] waits. A tram.</p>'],
  ['where it was with a blank', ' tram', 17, '<p>The tram waits. A [tram].</p>'],
  ['where its words have moved to', 'tram', 6, '<p>The [tram] waits. A tram.</p>'],
  ['where it shows in capitals', 'A TRAM', 15, '<p>The tram waits. [A tram].</p>'],
  ['nowhere when the words are gone', 'train', 4, '<p>The tram waits. A tram.</p>'],
  ['nowhere beyond the end', 'tram', 400, '<p>The tram waits. A tram.</p>'],
])('a highlight is drawn %s', async (_case, text, start, marked) => {
  const { controller } = open('<p>The tram waits. A tram.</p><p>No tram.</p>', {
    annotations: [highlight('1', text, start)],
  })
  await controller.render()
  // The second paragraph has a "tram" too, which has to stay unmarked.
  expect(`<p>${read()}</p>`).toBe(marked.replace('</p>', 'No tram.</p>'))
})

test('a drawing keeps its words where a highlight runs over them; one of these alone has its sign behind the drawing', async () => {
  const html = '<p>The tram</p><svg><text>in May</text></svg><p>waits.</p>'
  // Offsets run on through the drawing: 8 characters stand before it and 6 in it, so "May" is at
  // 11 and the first highlight goes from 4 to 19.
  const { controller } = open(html, {
    annotations: [highlight('1', 'tramin Maywaits', 4), highlight('2', 'May', 11)],
    ixoSummary: { sentences: [{ text: 'in' }] },
  })
  await controller.render()
  expect(read()).toBe('The [tram]in May[waits].')
  expect(body.querySelector('svg')?.outerHTML).toBe('<svg><text>in May</text></svg>')
  expect(body.querySelectorAll('svg + .HighlightMarker')).toHaveLength(1)
})

test('who asks twice gets one highlight, and what they select meanwhile stays selected', async () => {
  const { controller, reader } = open('<p>The last tram waits.</p>')
  const text = body.querySelector('p')?.firstChild as Text
  getSelection()?.setBaseAndExtent(text, 4, text, 8)
  // The second call comes while the first is under way and must not lead to another request.
  const adding = [controller.add(), controller.add()]
  getSelection()?.setBaseAndExtent(text, 9, text, 13)
  await Promise.all(adding)
  expect(reader.askAddAnnotation).toHaveBeenCalledOnce()
  expect(String(getSelection())).toBe('tram')
})

test('a highlight may be as long as an article', async () => {
  const text = 'The tram waits. '.repeat(3000).trim()
  await open(`<p>So: ${text}</p>`, { annotations: [highlight('1', text, 4)] }).controller.render()
  expect(body.querySelector('.TextHighlight')?.textContent).toHaveLength(text.length)
})

test('a highlight is found where text has come in before it, and shows what was hidden; the AI marks only what shows', async () => {
  const html = '<h2 hidden="">The tram</h2><p>Some words that are new.</p><p>The tram waits for bakers.</p>'
  // "for bakers" now stands at 47, behind 8 hidden characters, 24 new ones and 15 of its own
  // paragraph, though 19 was stored. The sentence "The tram" also matches the hidden heading, but
  // the mark belongs in the paragraph that shows.
  const json = {
    annotations: [highlight('1', 'for bakers', 19)],
    ixoSummary: { sentences: [{ text: 'The tram' }] },
  }
  await open(html, json).controller.render()
  expect(read()).toBe('The tramSome words that are new.{The tram} waits [for bakers].')

  await open(html, { annotations: [highlight('1', 'The tram', 0)] }).controller.render()
  expect(body.querySelector('h2')?.checkVisibility()).toBe(true)
})

test('a tap on the sign of a topic is one on the link in which it stands', async () => {
  const { controller } = open('<a href="#bread">A smell of bread</a>', {
    commonTopics: [{ id: 'bread', mentions: [{ text: 'smell of bread' }] }],
    searchTerms: { parts: [{ id: 'bread' }] },
  })
  await controller.render()
  await render(<HighlightMarkers controller={controller} />)
  const link = page.getByRole('link')
  const onClick = vi.fn((event: Event) => event.preventDefault())
  link.element().addEventListener('click', onClick)
  // Eight pixels from the right end of the link, the click lands on the sign and has to reach the
  // link from there.
  await link.click({ position: { x: link.element().getBoundingClientRect().width - 8, y: 8 } })
  expect(onClick).toHaveBeenCalledOnce()
})

test('the AI marks what nobody else has, also with other blanks; others can’t be deleted', async () => {
  // Ben's passage overlaps the first sentence, so the AI must not mark those words again. The
  // search terms name "bread" and not "other", which leaves "yeast" unmarked.
  const json = {
    annotations: [highlight('1', 'The tram waits.', 0, ben)],
    ixoSummary: { sentences: [{ text: 'tram waits. For' }, { text: 'For the bakers.' }] },
    commonTopics: [
      { id: 'bread', mentions: [{ text: 'smell' }] },
      { id: 'other', mentions: [{ text: 'yeast' }] },
    ],
    searchTerms: { parts: [{ id: 'bread' }] },
  }
  const html = '<p>The tram waits. For&nbsp;the <b>bakers</b>. They smell of yeast.</p>'
  const { controller } = open(html, json)
  await controller.render()
  // Drawing a second time must not mark anything twice.
  await controller.render()
  // The plain blank in "For the" also matches the non-breaking one in the article.
  expect(read()).toBe('[The tram waits.] {For\u00a0the }{bakers}{.} They {smell} of yeast.')
  await render(<HighlightMarkers controller={controller} />)
  await expect.element(page.getByRole('img', { name: 'Ben' })).toBeVisible()
  // The one button is that of the AI's sentence; Ben's picture is no button for another reader.
  expect(page.getByRole('button').elements()).toHaveLength(1)

  const quiet = open(html, json, 'no')
  await quiet.controller.render()
  // With the preference at "no", the marks of sentences and topics are gone, and what people have
  // marked remains.
  expect(read()).toBe('[The tram waits.] For\u00a0the bakers. They smell of yeast.')
})
