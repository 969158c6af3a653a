/*
 * Checks the room that pictures and frames get, by what ends up in their styles, classes and data
 * attributes. A faked resize service sets the width of the column, and its placing functions then
 * work on elements that never join the page. Cases that call resizeImage await decode first, as it
 * reads the natural size.
 */
import { expect, test } from 'vitest'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { getPhoneColumn, presizeImage, resizeImage } from './size-media'

/**
 * getPhoneColumn reads the width at once, so the fake has to be in place before it.
 */
function columnOf(width: number) {
  fakeServices({ resize: { getFullEntryWidth: () => width } })
  return getPhoneColumn()
}

// Below half the column, the height drops to whole lines of 24 px: 200 becomes 192, and 300 × 192
// / 200 gives 288. Without a width, a lone picture gets the room of a photograph but still counts
// as skipped.
test.each([
  [300, 200, 'inlined', 'inline', '288px', '192px'],
  [500, 250, 'full', 'block', '640px', 'auto'],
  [350, 300, 'default', 'block', '350px', '300px'],
  [75, 400, 'undefined too small', '', '', ''],
  [0, 400, undefined, 'block', '640px', 'auto'],
])('in a column of 640 px, a picture of %i × %i is %s', (width, height, sizing, ...style) => {
  const image = new Image()
  presizeImage(image, { width, height }, columnOf(640))
  expect(image.dataset.presizing).toBe(sizing ? `presized.${sizing}` : 'skipped.unknown')
  expect([image.style.display, image.style.width, image.style.height]).toEqual(style)
})

// Two px are kept free, which leaves 326: 315 × 326 / 560 is cut to 183. Only frames that fill the
// column get the least height of 40, so 200 × 20 stays.
test.each([
  ['560', '315', '326px', '183px'],
  ['100%', '', '326px', '195px'],
  ['200', '20', '200px', '20px'],
  ['3000', '20', '326px', '40px'],
])('in a column of 328 px, a frame of %s × %s is %s × %s', (width, height, ...size) => {
  const frame = document.createElement('iframe')
  Object.assign(frame, { width, height })
  columnOf(328).fitFrame(frame, 328)
  expect([frame.style.width, frame.style.height]).toEqual(size)
})

test.each(['latex.php?latex=x', 'media/math/render/svg/a1'])(
  'a formula stays, however small it is: %s',
  async (address) => {
    const formula = new Image()
    formula.dataset.original = `https://a.test/${address}`
    formula.src = `data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="90" height="18"/>`
    await formula.decode()
    // At 18 px it would be too small, but its address in data-original is matched before any size
    // is.
    presizeImage(formula, undefined, columnOf(640))
    resizeImage(formula, columnOf(640))
    expect(formula.style.display).toBe('inline')
  },
)

test('a drawing is as large as its publisher says', async () => {
  const drawing = new Image(600, 240)
  drawing.src = '/cloud/pictures/timelines/letters.svg'
  await drawing.decode()
  resizeImage(drawing, columnOf(358))
  expect(drawing.style.aspectRatio).toBe('600 / 240')
})

test('an icon among words does not fill the page, however large its file is', async () => {
  const paragraph = document.createElement('p')
  paragraph.innerHTML = '<img width="20px" src="/cloud/pictures/timelines/letters.svg"> Text'
  const [icon] = paragraph.querySelectorAll('img')
  await icon?.decode()
  // With no height declared, 20 stands for both sides. The word beside it matters: alone in its
  // paragraph, the picture would be measured by its file.
  if (icon) resizeImage(icon, columnOf(358))
  expect([icon?.dataset.tandroBlocked, icon?.style.width]).toEqual(['too small', ''])
})

test('a picture that its publisher places keeps its shape where it has less room', () => {
  const image = document.createElement('img')
  image.className = 'rarozare-photo'
  image.setAttribute('width', '800px')
  image.setAttribute('height', '500px')
  presizeImage(image, undefined, columnOf(358))
  expect([image.style.height, image.style.aspectRatio]).toEqual(['auto', '800 / 500'])
})

test('text runs past a small picture only where it belongs to it', () => {
  const root = document.createElement('div')
  root.innerHTML = '<p><img>Text</p><p><a><img></a></p><figure><img><figcaption>Text</figcaption></figure>'
  const images = [...root.querySelectorAll('img')]
  // 150 is less than half of 358, so each one floats. A link is no block, and a figure counts as
  // alone despite its caption.
  for (const image of images) presizeImage(image, { width: 150, height: 200 }, columnOf(358))
  expect(images.map(({ className }) => className)).toEqual(['floating', 'floating alone', 'floating alone'])
})
