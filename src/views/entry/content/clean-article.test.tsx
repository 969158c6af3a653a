import { expect, test } from 'vitest'
import { cleanArticleNode } from './clean-article-node'
import { cleanNewsletterHtml } from './clean-newsletter-html'

function parse(html: string) {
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
  cleanArticleNode(root, 640)
  expect(root.innerHTML).toBe(
    `<p><font>a</font></p>
<table width="640" originalwidth="900" border="0"><tbody><tr><td>b</td></tr></tbody></table><video width="640" height="360" style="display: block;"></video>
<svg><path style="fill: red"></path></svg>`,
  )
})

test('a newsletter’s columns stand below each other, in the reader’s font and colours', () => {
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
  // What is short, a number before its text, a sign of a network.
  expect(
    listCells(
      row('<td width="200">Herring</td>', '<td width="200">4.10</td>', '<td></td>') +
        row('<td width="30">1.</td>', `<td width="300">${text}</td>`) +
        row(`<td>${text}</td>`, `<td width="60">${picture(32)}</td>`),
    ),
  ).toEqual([
    ['', 'Herring', 0],
    ['', '4.10', 0],
    ['', '1.', 0],
    ['', text, 0],
    ['', text, 0],
  ])
  const wide = clean(
    row(`<td width="180">${text}</td>`, `<td width="180">${picture(160)}</td>`),
  ).querySelector('img')
  expect([wide?.width, wide?.height]).toEqual([358, 179])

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
})
