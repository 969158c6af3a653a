/*
 * Renders articles in a browser and measures what a reader gets: where links lead, when pictures
 * and films load, how drawings, tables and newsletters are laid out, and whether the place of
 * reading is kept. Services are faked first, then the article is rendered in a scroll element of
 * its own, and the tests work on the nodes and the list of opened addresses that come back. Most
 * tests that scroll do so in two steps: they move the element, then fire onPageScroll on the page
 * manager that all of them share.
 */
import { type CSSProperties, type ReactNode, useState } from 'react'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import order from '../../../../local/cloud/articles/pages/order.html?raw'
import stalls from '../../../../local/cloud/articles/pages/stalls.html?raw'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { Observable } from '../../../core/base/observable'
import { Resize } from '../../../core/device/resize'
import type { EntryJson } from '../../../model/entry/entry-json'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { ProductWebOrigin } from '../../../model/stream/stream-id'
import type { PageManager } from '../../../navigation/page-manager'
import { endPress } from '../../../ui/kit/overlay/end-press'
import { finger } from '../../../ui/motion/finger.testing'
import { PageScrollElementContext } from '../../../ui/motion/page-scroll-element'
import '../../../ui/theme/theme.css'
import { ArticleBody } from './ArticleBody'

/**
 * A bare observable is enough to fire the events of a page. Other methods of a page manager would
 * be missing at run time, which the cast hides from the compiler.
 */
const pageManager = new Observable() as unknown as PageManager
const picture = (name: string) => `${location.origin}/cloud/pictures/articles/pallas-dispatch/hills/${name}`

/**
 * The first render has no element yet. The ref stores it in the state, which renders again, so the
 * children find a real scroll element in the context from their own first render on.
 */
function Page({ anchors, children }: { anchors: string; children: ReactNode }) {
  const [element, setElement] = useState<HTMLElement | null>(null)
  // The fixed height makes this element scroll instead of the window. Its 40 pixels of padding
  // above come back as the expected place of a footnote. With "none" for overflowAnchor, the
  // browser doesn't hold the text in place by itself.
  const style = { height: 600, overflow: 'auto', overflowAnchor: anchors, padding: '40px 16px 0' }
  return (
    <div ref={setElement} style={style as CSSProperties}>
      {element && <PageScrollElementContext value={element}>{children}</PageScrollElementContext>}
    </div>
  )
}

async function open(html: string, json: Partial<EntryJson> = {}, anchors = 'auto') {
  const resize = new Resize()
  resize.load()
  const opened: string[] = []
  // Both ways of opening, in the browser and in the app, end in the same list, so one comparison
  // shows what was opened and in which order. Addresses are decoded before they are kept.
  const askOpen = async (address = '') => void opened.push(decodeURI(address))
  const showError = vi.fn()
  const entry = makeEntry({ content: { content: html }, ...json })
  const services = {
    mobileTheme: { getTheme: () => 'white' },
    preferences: { getPreference: () => 'yes' },
    reader: { askLookupEntry: async () => entry },
    resize,
    sharedMenu: {},
    tabsManager: { askOpenExternalUrl: askOpen, askOpenNewPage: askOpen },
    toast: { showError },
  }
  fakeServices(services, { hasAdminBusinessAccess: () => false, isUserAdmin: () => false })
  const { container } = await render(
    <Page anchors={anchors}>
      <ArticleBody entry={entry} pageManager={pageManager} />
    </Page>,
  )
  const body = container.querySelector('.entryBody') as HTMLElement
  const scroller = container.firstElementChild as HTMLElement
  return { body, opened, scroller, showError, images: [...body.querySelectorAll('img')] }
}

test('links open in the browser, in the app or within the article, and nothing leads the app away', async () => {
  const { opened, showError } = await open(
    `<a href="/about">About</a><a href="${ProductWebOrigin}/i/entry/50%">Half</a><a href="${ProductWebOrigin}/i/board/1">Board</a><a href="javascript:alert()">Run</a>
<svg width="90" height="40"><a xlink:href="https://site.test/map"><text y="20">Map</text></a></svg>
<a href="#note">Note</a><a href="https://site.test/a#note">Same note</a>
<div style="height: 2000px"></div><p id="note">Here</p><div style="height: 2000px"></div>`.replaceAll(
      'style="height: 2000px"',
      'data-type="video"',
    ),
    { alternate: [{ href: 'https://site.test/a' }] },
  )
  for (const name of ['About', 'Half', 'Board', 'Run', 'Map']) await page.getByText(name).click()
  expect(opened).toEqual(['https://site.test/about', 'board/1', 'https://site.test/map'])
  expect(showError).toHaveBeenCalledOnce()
  // This link has the full address of the article itself plus "#note", so it must be treated as a
  // place within the article: the list stays at three. The empty hash shows that the browser has
  // not followed the link on its own.
  await page.getByText('Same note').click()
  expect(opened).toHaveLength(3)
  expect(location.hash).toBe('')
})

test('the words by which a search has found an article are marked in its text', async () => {
  const { body } = await open('<p>The harbour opens at six.</p>', {
    searchTerms: { parts: [{ text: 'harbour' }] },
  })
  // Only an element whose whole text is the word will do. Without "exact" the paragraph around it
  // would match as well, and its background says nothing about the mark.
  const word = page.getByText('harbour', { exact: true }).element()
  expect(getComputedStyle(word).backgroundColor).not.toBe(getComputedStyle(body).backgroundColor)
})

test('one tap leads to a footnote of a very long article', async () => {
  // The same 400 paragraphs stand before and after the note: the first make the way long, the
  // others leave enough below it for the note to reach the top of the scroll element.
  const text = '<p>Words.</p>'.repeat(400)
  const { body, scroller } = await open(`<a href="#note">Note</a>${text}<p id="note">Here</p>${text}`)
  const note = body.querySelector('p[id]') as HTMLElement
  await page.getByText('Note').click()
  // A fixed wait instead of a poll: the note has to be in its place when the scrolling is over,
  // not just pass by it.
  await new Promise((resolve) => setTimeout(resolve, 1200))
  // Below the padding of the page.
  expect(note.getBoundingClientRect().top - scroller.getBoundingClientRect().top).toBeCloseTo(40, 0)
})

test('a picture has the name of its figure, unless that is a whole text', async () => {
  const { images } = await open(
    `<figure><img src="${picture('6')}"> The pier</figure><figure><img src="${picture('7')}">${'Words. '.repeat(90)}</figure>`,
  )
  // "The pier" has 8 characters once the blank before it is gone. The other figure holds 90 times
  // 7, that is 630 characters, of which its picture gets a text of only 303.
  expect(images.map(({ alt }) => alt.length)).toEqual([8, 303])
})

test('a formula that is there in letters needs no picture', async () => {
  const formula = '<img src="https://a.test/math/render/svg/1">'
  const letters = '<span><math><mi>x</mi></math></span>'
  const { images } = await open(`<p><i>${letters}${formula}</i> or <i>${formula}</i></p>`)
  // The picture beside the letters is gone; if it had stayed, the list would also hold the "x" of
  // its formula. The one that stands alone is kept, and the text around it is empty.
  expect(images.map((image) => image.closest('i')?.textContent)).toEqual([''])
})

test('pictures have their room at once, and are loaded once the reader comes', async () => {
  const text = `<p>${'Words. '.repeat(900)}</p>`
  // The declared width and height let the page keep room for a picture that has not been loaded,
  // which the comparison of scrollHeight below depends on.
  const sized = (name: string) => `<figure><img src="${picture(name)}" width="640" height="400"></figure>`
  const { body, images, scroller } = await open(
    `${sized('1')}${text}${sized('2')}${text}${text}${sized('3')}<p>End</p>`,
  )
  const { scrollHeight } = scroller
  const listLoaded = () => images.map(({ dataset }) => dataset.loaded ?? 'no')
  await expect.poll(listLoaded).toEqual(['yes', 'no', 'no'])
  await new Promise((resolve) => setTimeout(resolve, 700))
  // The scroll element has not moved yet. Neither the time that has passed nor the event alone may
  // load a picture that is still far away.
  pageManager.fire('onPageScroll', 39, 0, 0)
  expect(listLoaded()).toEqual(['yes', 'no', 'no'])
  scroller.scrollTo(0, images[1]?.offsetTop ?? 0)
  pageManager.fire('onPageScroll', 40, 0, 0)
  // The second picture is now in sight. The third has two more long texts before it and must go on
  // waiting.
  await expect.poll(listLoaded).toEqual(['yes', 'yes', 'no'])
  // The same height as before the second picture came: loading it has moved nothing.
  expect(scroller.scrollHeight).toBe(scrollHeight)
  expect(body.textContent).toContain('End')
})

test('of a film nothing is loaded before it is played; one that loops shows its first picture once it is in sight', async () => {
  const film = (look: string) => `<video ${look} src="${location.origin}/cloud/media/ferry.webm"></video>`
  const text = `<p>${'Words. '.repeat(900)}</p>`
  const { body, scroller } = await open(`${film('loop')}${film('')}${text}${film('loop')}<p>End</p>`)
  const films = [...body.querySelectorAll('video')]
  // A readyState above 0 means that the browser has at least the length and size of a film, so 0
  // shows that nothing of it has arrived.
  const listLoaded = () => films.map(({ readyState }) => readyState > 0)
  await expect.poll(listLoaded).toEqual([true, false, false])
  // Measured before any scrolling, so this is both the place of the last film in the window and
  // the distance that would bring it to the upper edge.
  const { top } = films[2]?.getBoundingClientRect() ?? new DOMRect()
  const scrollTo = (place: number) => {
    scroller.scrollTo(0, place)
    pageManager.fire('onPageScroll', place, 0, 0)
  }
  // Almost there.
  scrollTo(top - innerHeight - 100)
  // The film is now 100 pixels below the window. The wait gives a load that comes too early the
  // time to show itself.
  await new Promise((resolve) => setTimeout(resolve, 300))
  expect(listLoaded()).toEqual([true, false, false])
  // Now the film stands 100 pixels below the upper edge of the window. The second one has been
  // near the top from the beginning, but doesn't loop, so it stays unloaded to the end.
  scrollTo(top - 100)
  await expect.poll(listLoaded).toEqual([true, false, true])
})

test('icons are as high as their words; drawings fill the page', async () => {
  // The viewBox is a square, so a drawing that is given only a width gets the same height. Further
  // attributes go into "size".
  const draw = (width: number, inside: string, size = '') =>
    `<svg viewBox="0 0 ${width} ${width}" ${size}>${inside}</svg>`
  const shape = '<path d="M0 0h9v9z"/>'
  const picture = '<img src="https://a.test/1" width="640" height="400">'
  const { body } = await open(`<p>${draw(24, shape.repeat(5))} Icon ${draw(512, shape)}
${draw(32, shape, 'width="100%" height="100%"')}</p>
<figure>${picture}${draw(24, shape)}<figcaption>${draw(24, shape)} Caption</figcaption></figure>
<figure>${draw(100, shape)}<figcaption>Drawing</figcaption></figure>
<p>${draw(42, '<circle r="16" stroke-dasharray="60 40"/>')}${draw(90, '<text>Words</text>')}${draw(512, shape.repeat(3))}
<svg viewBox="0 0 600 300"><polyline points="0 99 300 0 600 50"/></svg>
<svg viewBox="0 0 100 50"><polyline points="0 9 30 0 100 20"/></svg>
<svg width="640" height="400"><rect width="640" height="400"/><rect width="90%"/><path d="M0 0h9v9z"/></svg></p>
<svg width="640" height="70"><rect width="73%" height="70"/></svg>
<p>${draw(24, shape, 'width="60"')}<svg style="display: block"> <use href="/icons.svg#a"/> </svg></p>`)
  const heights = [...body.querySelectorAll('svg')].map((drawing) => drawing.getBoundingClientRect().height)
  // The first five are the icons: three in the first paragraph, whatever their viewBox or their
  // "100%", then one beside a picture and one in its caption.
  expect(heights.slice(0, 5).every((height) => height > 9 && height < 24)).toBe(true)
  // Seven drawings follow: the one alone in a figure, the dashed circle, the one with words, the
  // one of three shapes, the two lines and the one of 640 by 400.
  expect(heights.slice(5, -3).every((height) => height > 150 && height < 390)).toBe(true)
  // A declared height of 70 is kept, a width of 60 gives a square viewBox 60 pixels of height, and
  // a drawing with nothing but a reference to another file takes no room.
  expect(heights.slice(-3)).toEqual([70, 60, 0])
  // Nothing of it is cut.
  expect(body.querySelector('rect')?.getBoundingClientRect().height).toBe(heights.at(-4))
})

test.each([
  [
    'a post in a table',
    '<table><tr><td> <a href="https://a.test"><img src="https://a.test/1"></a> </td><td>WORDS</td></tr></table>',
  ],
  [
    'floating tables',
    `<div class="rarozare--newsletter">${['left', 'right'].map((side) => `<table align="${side}" width="49%"><tr><td>WORDS</td></tr></table>`).join('')}</div>`,
  ],
])('what stood beside each other comes below each other, as wide as the page: %s', async (_, html) => {
  const { body } = await open(html.replaceAll('WORDS', `<p>${'Words and more words. '.repeat(9)}</p>`))
  const texts = [...body.querySelectorAll('p')].map((text) => text.getBoundingClientRect())
  // clientWidth includes padding, so 16 pixels on either side are taken off. Each paragraph has to
  // begin at 16 and fill what is left, which two that still stood beside each other could not do.
  const room = body.clientWidth - 32
  expect(texts.map(({ left, width }) => [left, width])).toEqual(texts.map(() => [16, room]))
})

test('tables beside each other in a table keep out of each other, and take only the room that they need', async () => {
  const table = `<table><tr>${'<td>Goals scored at home</td>'.repeat(4)}</tr></table>`
  const sign = '<table><tr><td>Logo</td></tr></table>'
  const { body } = await open(
    `<table><tr><td> ${table}</td><td>${table} </td></tr></table><table><tr><td width="100">${sign}</td><td width="500">${sign}</td></tr></table>`,
  )
  // The selector matches only tables within a table. The first two are the wide ones of the first
  // table; the two with "Logo" come after them and are not used.
  const [first, second] = [...body.querySelectorAll('table table')].map((part) =>
    part.getBoundingClientRect(),
  )
  expect(second?.left).toBeGreaterThan(first?.right as number)
  const letter = body.querySelectorAll('.ArticleBody__wide')[1]
  // scrollWidth is larger than clientWidth as soon as something sticks out, so equal values mean
  // that there is nothing to scroll sideways.
  expect(letter?.scrollWidth).toBe(letter?.clientWidth)
})

test.each(['auto', 'none'])('what is read stays in its place (anchors: %s)', async (anchors) => {
  // Two things change above the text that is read: the first picture can't be loaded although it
  // has declared its room, and the second has no declared size until it arrives.
  const { body, scroller } = await open(
    `<img src="${location.origin}/cloud/pictures/gone" width="640" height="400"><p>One</p><img src="${picture('4')}"><p>${'Words. '.repeat(900)}</p>`,
    {},
    anchors,
  )
  const text = body.querySelectorAll('p')[1] as HTMLElement
  scroller.scrollTo(0, 900)
  const { top } = text.getBoundingClientRect()
  pageManager.fire('onPageScroll', 900, 0, 0)
  const listSizes = () => [...body.querySelectorAll('img')].map(({ dataset }) => dataset.sizing)
  // A single entry shows that both changes are done: the missing picture has left the article, and
  // the other one has its size. Measuring earlier would prove nothing.
  await expect.poll(listSizes).toEqual(['resized.full'])
  // One more frame, so that the scroll position can be put right before the text is measured
  // again.
  await new Promise(requestAnimationFrame)
  expect(Math.abs(text.getBoundingClientRect().top - top)).toBeLessThan(1)
})

test.each(['the phone turns', 'letters grow'])('who reads on does so where they were: %s', async (change) => {
  const { body, scroller } = await open(`<p>${'Words. '.repeat(40)}</p>`.repeat(60))
  const texts = [...body.querySelectorAll('p')]
  const { top } = scroller.getBoundingClientRect()
  // The first paragraph that reaches below the upper edge is the one being read. Its index can be
  // compared after the change, while places in pixels can't, as the lines break anew in all 60
  // paragraphs.
  const findFirst = () => texts.findIndex((text) => text.getBoundingClientRect().bottom > top)
  scroller.addEventListener('scroll', () => pageManager.fire('onPageScroll', scroller.scrollTop, 0, 0))
  // The listener is there before the scrolling starts, or the event could be missed and the wait
  // below would never end.
  const scrolled = new Promise((resolve) => scroller.addEventListener('scroll', resolve, { once: true }))
  scroller.scrollTo(0, 5000)
  const first = findFirst()
  await scrolled
  await new Promise((resolve) => setTimeout(resolve, 250))
  if (change === 'letters grow') {
    // The style sits on the root element, outside of what the test has rendered. If it stayed, the
    // tests that follow would measure with larger letters.
    onTestFinished(() => document.documentElement.removeAttribute('style'))
    document.documentElement.style.fontSize = '24px'
    corvane.service('preferences').fire('onPreferenceChanged', 'tandro_text_size', 'extra-large')
  } else {
    // The text has its new width before the app hears of it, and its new padding afterwards.
    scroller.style.width = '300px'
    corvane.service('resize').fire('onDisplayResized')
    scroller.style.paddingInline = '100px'
  }
  await new Promise(requestAnimationFrame)
  await expect.poll(findFirst).toBe(first)
})

test('a tap opens a picture; a finger that moves, has company or has closed something else does not', async () => {
  const { images, opened } = await open(
    `<a href="https://site.test"><img src="${picture('5')}" width="640" height="400"></a>`,
  )
  const { x, y } = images[0]?.getBoundingClientRect() ?? { x: 0, y: 0 }
  await finger.down(x + 50, y + 50)
  // Three presses that must not count: one with a second finger, one that moves 40 pixels down,
  // and one during which endPress runs. Only the fourth, plain press may open something.
  await finger.addSecond(x + 90, y + 50)
  await finger.up()
  await finger.down(x + 50, y + 50)
  await finger.move(x + 50, y + 90)
  await finger.up()
  // This is registered just before the third press and only once, so the last press goes through
  // without it.
  addEventListener('pointerdown', endPress, { once: true })
  await finger.down(x + 50, y + 50)
  await finger.up()
  expect(opened).toEqual([])
  await finger.down(x + 50, y + 50)
  await finger.up()
  // What opens is the address of the picture, not that of the link around it.
  await expect.poll(() => opened).toEqual([picture('5')])
})

test('an article keeps its text where no phone could lay it out', async () => {
  // Each level adds one "a" in front of the next, so the letters that are left tell whether text
  // was lost when levels were taken away.
  const nest = (tag: string, levels: number, style = '', inside = '') =>
    `<${tag} style="${style}">a`.repeat(levels) + inside + `</${tag}>`.repeat(levels)
  const floats = nest('ins', 10, 'float: left')
  const flexible = nest('ins', 20, 'display: flex')
  // 1,200 characters without a blank, so nowhere to break the line.
  const word = 'ab12'.repeat(300)
  const { body } = await open(
    `<div class="rarozare--newsletter">smartbrief.com/ ${nest('font', 20, '', '<p></p>')}${nest('ruby', 20)}${nest('ul', 20)}${nest('ins', 10, 'display: inline-block', floats)}${flexible}</div>
${nest('span', 90, '', '<br>')}<p>${word} 0123</p><p>${'文'.repeat(1200)}</p>`,
  )
  // The nests in the newsletter add up to 100 levels: 20 each of font, ruby and ul, 10 inline
  // blocks with 10 floats inside, and 20 flexible boxes. The 90 spans follow after the line break
  // of the template, then the long word.
  expect(body.textContent).toContain(`${'a'.repeat(100)}\n${'a'.repeat(90)}${word}`)
  const count = (parts: string) => body.querySelectorAll(parts).length
  // 60 of the 90 nested spans are left, though none of their letters is missing above. A wbr lets
  // a line break without adding to textContent, which is why the long word is still found in one
  // piece.
  expect(['span', 'br', 'wbr'].map(count)).toEqual([60, 1, 2])
  // From the eleventh on, boxes are plain; those that hold no others may stay.
  expect(['[style*="contents"]', 'ins[style*="display: block"]'].map(count)).toEqual([28, 18])
})

test.each([
  ['that the app itself puts around parts', '<ins class="rarozare-card-post">a'],
  ['that show although they are marked as hidden', '<ins hidden style="display: inline-block">a'],
])('boxes do not pile up in an article, nor do those %s', async (_, part) => {
  // The parts are never closed, so the parser puts each of the 14 into the one before.
  const { body } = await open(`<div class="rarozare--newsletter">${part.repeat(14)}</div>`)
  expect(body.querySelectorAll('[style*="contents"], [style*="display: block"]')).toHaveLength(3)
})

test.each([
  ['sounds', '<audio src="/a"></audio>', 'audio', 300],
  ['marked films', `<div class="rarozare-video" data-video="${location.origin}/a"></div>`, 'video', 50],
  ['posts', '<p class="twitter-tweet">a</p>', '.twitter-tweet', 50],
  ['columns', '<div class="rarozare-table"><table><td colspan="101"></table></div>', '.rarozare-table', 0],
])('of thousands of %s only as many are shown as a phone can draw', async (_, html, part, most) => {
  const { body } = await open(html.repeat(400))
  // Each part is there 400 times, and the last column of the table says how many may remain. Of
  // the tables with a cell across 101 columns none does.
  expect(body.querySelectorAll(part)).toHaveLength(most)
})

test('newsletters fit a phone: columns come below each other, real tables stay, and bands leave no holes', async () => {
  // Two letters are rendered as one article. Their addresses are turned to the server of the
  // tests, so that the pictures can be loaded.
  const { body, images } = await open((order + stalls).replaceAll('local-cloud:', `${location.origin}/cloud`))
  // The last picture waits for the reader, in the shape that is declared.
  const { height, width } = images.at(-1)?.getBoundingClientRect() ?? new DOMRect()
  // The shape is twice as wide as high, and "sourced" is not set as long as the picture waits.
  expect([images.at(-1)?.dataset.sourced, width / height]).toEqual([undefined, 2])
  // The point that holds the letter open has gone.
  await expect.poll(() => body.querySelector('img')?.getAttribute('width')).toBe('580')
  // Finds the first text node that consists of just these words, blanks at its ends aside. The
  // range measures the words themselves; their cell could be much wider and would hide how they
  // are aligned.
  const find = (words: string) => {
    const texts = document.createTreeWalker(body, NodeFilter.SHOW_TEXT)
    while (texts.nextNode()) if (texts.currentNode.textContent?.trim() === words) break
    const range = document.createRange()
    range.selectNodeContents(texts.currentNode)
    return range.getBoundingClientRect()
  }
  for (const [heading, cell] of [
    ['Price', '84.00'],
    ['Price', '120.00'],
    ['Less', '10%'],
    ['Morning', 'Umbrellas only'],
    ['Evening', 'Soup from six, until it is gone'],
  ] as const) {
    const [above, below] = [find(heading), find(cell)]
    expect(below.top, cell).toBeGreaterThan(above.top)
    // Within a column, words may be aligned to the left and numbers to the right. It is enough
    // that one of the two edges agrees with the heading to less than a pixel.
    expect(
      Math.min(Math.abs(below.left - above.left), Math.abs(below.right - above.right)),
      cell,
    ).toBeLessThan(1)
  }
  for (const [first, second] of [
    ['Old Quay 11, Marl', 'To'],
    ['Soup, by the ladle', 'Keys without doors'],
    ['Second-hand umbrellas', 'What to leave out'],
  ] as const) {
    // Columns that came below each other share their left edge, and the second begins only where
    // the first has ended.
    expect(find(second).left, second).toBe(find(first).left)
    expect(find(second).top, second).toBeGreaterThan(find(first).bottom)
  }
  expect(find('The Slow Chair Company').top - body.getBoundingClientRect().top).toBeLessThan(60)
  expect(find('Good night, and mind the umbrellas.').right).toBeLessThan(innerWidth)
})

test('what stands before the words of a newsletter stays on the page: signs of lists, lines of quotations, faces', async () => {
  const text = 'The boats are in, and for once they are full of herring. '.repeat(9)
  // The width of the cell is declared for one picture and missing for the other, while the long
  // text beside them claims all the room it can get.
  const face = (width: number, cell: string) =>
    `<table><tr><td ${cell}><img src="${picture('face')}" width="${width}" height="${width}"></td><td>${text}</td></tr></table>`
  const { body, images } = await open(`<div class="rarozare--newsletter"><p>Good morning</p>
<ul style="margin: 0 0 0 20px; padding: 0"><li>Item</li></ul><p style="margin-left: 36pt; text-indent: -18pt"><i>1. Numbered</i></p>
<blockquote style="border-left: 1px solid; padding-left: 1ex">Quoted</blockquote>${face(24, 'width="24"')}${face(60, '')}</div>`)
  const measure = (selector: string) => {
    const range = document.createRange()
    range.selectNodeContents(body.querySelector(selector) as Element)
    return range.getBoundingClientRect().left - body.getBoundingClientRect().left
  }
  const margin = measure('p')
  // The margin of 36pt less the indent of 18pt would put the number further in. It has to begin
  // exactly where ordinary paragraphs do.
  expect(measure('i')).toBe(margin)
  // More than 8 pixels must be left before the words, room for the sign of the list and the line
  // of the quotation.
  for (const part of ['li', 'blockquote']) expect(measure(part), part).toBeGreaterThan(margin + 8)
  expect(images.map((image) => image.getBoundingClientRect().width)).toEqual([24, 60])
})

test('a newsletter’s styles load nothing and lie over nothing', async () => {
  // Four ways to name a picture: directly, through a variable, and twice as what env() falls back
  // to, as it does for a name that is unknown.
  const styles = [
    'background: #12344d URL(//a.test/1); position: fixed; column-width: 1px; column-count: 2; filter: blur(9px)',
    '--a: url(//a.test/2); background: var(--a)',
    'background: env(none, url(//a.test/3))',
    'list-style: env(none, url(//a.test/4))',
  ]
  const { body } = await open(
    `<div class="rarozare--newsletter">smartbrief.com/ ${styles.map((style) => `<p style="${style}">Text</p>`).join('')}</div>`,
  )
  const looks = [...body.querySelectorAll('p')].map((text) => getComputedStyle(text))
  const { backgroundColor, columns, filter, position } = looks[0] as CSSStyleDeclaration
  // The plain colour stays: #12344d is 18, 52 and 77. The columns, the blur and the fixed position
  // from the same style are gone.
  expect([backgroundColor, columns, filter, position]).toEqual(['rgb(18, 52, 77)', 'auto', 'none', 'static'])
  for (const { backgroundImage, listStyleImage } of looks) {
    // Computed values have variables and env() already filled in, so "none" shows that no address
    // is left in any of the four.
    expect([backgroundImage, listStyleImage]).toEqual(['none', 'none'])
  }
})
