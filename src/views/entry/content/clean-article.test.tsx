/*
 * Checks the cleaning of articles and newsletters: each test parses a small piece of markup, lets
 * a cleaner change the tree in place, and reads back markup, classes or inline styles. Articles
 * are fitted to 640 px and newsletters to 358 px, and the expected sizes follow from these widths.
 * The last two tests cover the text that remains after cleaning, and fitColumns, which leaves
 * cells side by side.
 */
import { expect, test } from 'vitest'
import { readText } from '../annotations/passages'
import { cleanArticleNode } from './clean-article-node'
import { cleanNewsletterHtml, fitColumns } from './clean-newsletter-html'

function parse(html: string) {
  // The tree is not attached to the page, so nothing in it has a laid-out size; only declared
  // widths and the words can decide.
  const root = document.createElement('div')
  root.innerHTML = html
  return root
}

test('an article loses its publisher’s look; what is too wide is fitted, and knows its width', () => {
  const root = parse(
    `<p style="color: red" align="center"><font color="red" face="Arial">a</font></p>
<table width="900" bgcolor="white"><tbody><tr><td>b</td></tr></tbody></table><video width="1280" height="720"></video>
<svg><path style="fill: red"></path></svg>`,
  )
  cleanArticleNode(root, 640)
  // A second run must change nothing: the table's 900 is now read from originalwidth, and the
  // video, already 640 wide, gets floor(360 / 640 * 640) = 360 again.
  cleanArticleNode(root, 640)
  expect(root.innerHTML).toBe(
    `<p><font>a</font></p>
<table width="100%" originalwidth="900" border="0"><tbody><tr><td>b</td></tr></tbody></table><video width="640" height="360" style="display: block;"></video>
<svg><path style="fill: red"></path></svg>`,
  )
})

test('a newsletter’s columns stand below each other, in the reader’s font and colours', () => {
  // The parser drops td tags that stand outside a table, so cells need this frame.
  const row = (...cells: string[]) => `<table><tbody><tr>${cells.join('')}</tr></tbody></table>`
  const clean = (html: string) => {
    const root = parse(html)
    cleanNewsletterHtml(root, { maxWidth: 358, removeEmptyTrNodes: true, removeLeftRightSpacing: true })
    return root
  }
  const text = 'Enough words to need a line of their own, or even two.'
  const picture = (width: number) => `<img src="//a.test" width="${width}" height="${width / 2}">`
  const listCells = (html: string) =>
    [...clean(html).querySelectorAll('td')].map((cell) => [
      cell.className,
      cell.textContent,
      cell.children.length,
    ])
  // Eight cells go in and five come out, since the blank ones are removed before the stacking.
  // That leaves the first text alone in its row, with nothing to be stacked against, so it gets no
  // class.
  expect(
    listCells(
      row('<td width="40">&nbsp;</td>', `<td width="180">${text}</td>`, '<td width="20"></td>') +
        row(
          `<td width="180">1${text}</td>`,
          '<td width="180"> </td>',
          `<td width="180">${picture(160)}</td>`,
        ) +
        row(`<td width="50%">2${text}</td>`, '<td width="50%">3</td>'),
    ),
  ).toEqual([
    ['', text, 0],
    ['ArticleBody__column', `1${text}`, 0],
    ['ArticleBody__column', '', 1],
    ['ArticleBody__column', `2${text}`, 0],
    ['ArticleBody__column', '3', 0],
  ])
  // These stay side by side: short cells, a number before its text, the logo of a network, a price.
  expect(
    listCells(
      row('<td width="200">Herring</td>', '<td width="200">4.10</td>', '<td></td>') +
        row(
          '<td width="33%">City of the week</td>',
          '<td width="33%">Monday noon</td>',
          '<td>Tuesday noon</td>',
        ) +
        row('<td width="30">1.</td>', `<td width="300">${text}</td>`) +
        row(`<td>${text}</td>`, `<td width="60">${picture(32)}</td>`) +
        row(`<td width="400">${text}</td>`, '<td width="150">€ 120.00</td>'),
    ),
  ).toEqual([
    ['', 'Herring', 0],
    ['', '4.10', 0],
    ['', 'City of the week', 0],
    ['', 'Monday noon', 0],
    ['', 'Tuesday noon', 0],
    ['', '1.', 0],
    ['', text, 0],
    ['', text, 0],
    ['ArticleBody__room', '', 1],
    ['', text, 0],
    ['', '€ 120.00', 0],
  ])
  const wide = clean(
    row(`<td width="180">${text}</td>`, `<td width="180">${picture(160)}</td>`),
  ).querySelector('img')
  // 160 is not above 358 - 150 = 208, so fitNewsletterImage sets only the height here; the full
  // width comes from a later step.
  expect([wide?.style.width, wide?.style.height]).toEqual(['var(--column)', 'auto'])

  // The font shorthand also sets family and size. As 11px is below 20, the size is cleared and not
  // turned into a heading's.
  const { style } = clean(
    '<p style="color: #000; background: #fff; font: 11px Arial; margin-left: 40px">a</p>',
  ).querySelector('p') as HTMLElement
  expect([style.color, style.backgroundColor, style.fontFamily, style.fontSize, style.marginLeft]).toEqual([
    '',
    '',
    '',
    '',
    '0px',
  ])
  // Some tools set columns as `inline-block` in a parent with `font-size: 0`: the text must not inherit that.
  const division = `<div style="display: inline-block; width: 50%"><b style="font-size: 14px">${text}</b></div>`
  const spare = `<td width="180" style="display: none">${text}</td>`
  expect(clean(row(`<td width="180">${text}</td>`, spare)).querySelectorAll('td')[1]?.style.display).toBe(
    'none',
  )
  // In document order: the holder, its two divisions, of which the second is skipped, and the last
  // div.
  const [holder, column, , hidden] = clean(
    `<div style="font-size: 0">${division}${division}</div><div style="font-size: 1px">b</div>`,
  ).querySelectorAll('div')
  // The holder's 0 is cleared because the 14px inside it is above 5; the 1px has no sized text
  // within and becomes 0.
  expect([holder, hidden].map((part) => part?.style.fontSize)).toEqual(['', '0px'])
  expect([column?.className, column?.style.display]).toEqual(['ArticleBody__column', ''])
  // A price that floats beside its chair stays close to it.
  const float = (words: string) => `<table align="left" width="49%"><tr><td>${words}</td></tr></table>`
  const floating = clean(float(text) + float(text) + float('Chair') + float('4.10')).querySelectorAll('table')
  expect([...floating].map((table) => table.className)).toEqual([
    'ArticleBody__column',
    'ArticleBody__column',
    '',
    '',
  ])
})

test('passages of a newsletter are counted alike, whichever empty cells are shown', () => {
  const sign = '<img width="32" height="32">'
  const root = parse(
    `<table><tbody><tr><td width="20"> </td><td>a</td><td>&nbsp;</td><td>b</td><td width="60"> ${sign} </td></tr></tbody></table>`,
  )
  cleanNewsletterHtml(root, { maxWidth: 358 })
  // Of five cells, the two blank ones go; the last has no words either, but its picture keeps it.
  expect(root.querySelectorAll('td')).toHaveLength(3)
  expect(readText(root)).toBe('a b')
})

test('of a newsletter with a look of its own, no column lies beyond the edge of the page', () => {
  const root = parse(
    '<table><tbody><tr><td width="60">1.</td><td style="width: 540px"><img width="300" height="150"></td></tr></tbody></table>',
  )
  fitColumns(root, 358)
  // 60 + 540 = 600 exceeds 358, so each cell gets its share of 600.
  expect([...root.querySelectorAll('td')].map(({ style }) => style.width)).toEqual(['10%', '90%'])
  const image = root.querySelector('img')
  // 300 is above 208, so the picture first gets the whole column; the row's step then replaces
  // that with 300 / 600 = 0.5 of it.
  expect([image?.style.width, image?.style.height]).toEqual(['calc(0.5 * var(--column))', 'auto'])
})
