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
<table width="900" bgcolor="white"><tbody><tr><td>b</td></tr></tbody></table><video width="1280" height="720"></video>`,
  )
  cleanArticleNode(root, 640)
  cleanArticleNode(root, 640)
  expect(root.innerHTML).toBe(
    `<p><font>a</font></p>
<table width="640" originalwidth="900" border="0"><tbody><tr><td>b</td></tr></tbody></table><video width="640" height="360" style="display: block;"></video>`,
  )
})

test('a newsletter keeps its first column, in the reader’s font and colours', () => {
  const row = (...cells: string[]) => `<table><tbody><tr>${cells.join('')}</tr></tbody></table>`
  const clean = (html: string) => {
    const root = parse(html)
    cleanNewsletterHtml(root, { maxWidth: 358, removeEmptyTrNodes: true, removeLeftRightSpacing: true })
    return root
  }
  const texts = clean(
    row(
      '<td width="40">margin</td><td width="300">first</td><td width="300">second</td><td style="width: 400px">third</td>',
      '<td></td>',
    ) + row('<td width="100%">whole</td><td>undeclared</td>'),
  )
  expect([...texts.querySelectorAll('td')].map(({ textContent }) => textContent)).toEqual([
    'first',
    'third',
    'whole',
    'undeclared',
  ])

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
