import { expect, test } from 'vitest'
import { beginAtTop, closeGaps, hideTitle } from './page-rhythm'

function parse(html: string) {
  const template = document.createElement('template')
  template.innerHTML = html
  return template
}

const gap = '<span class="ArticleBody__gap"></span>'

test.each([
  ['<p>a<br>b<br><br> <br>c</p>', `<p>a<br>b${gap} c</p>`],
  ['<div>a<br></div><div><br></div><div><br>b</div>', `<div>a</div><div>${gap}</div><div>b</div>`],
  ['a<br><p>b</p><br>c', `a${gap}<p>b</p>${gap}c`],
  ['<p><b>a<br></b>b</p><pre>a<br><br>b</pre>', '<p><b>a<br></b>b</p><pre>a<br><br>b</pre>'],
  ['<p><b>&nbsp;</b></p><p>&nbsp;a</p>', '<p><b> </b></p><p>&nbsp;a</p>'],
])('the gaps of %j are closed', (html, closed) => {
  const template = parse(html)
  closeGaps(template.content)
  expect(template.innerHTML).toBe(closed)
})

test.each([
  ['<div><p> </p><p>Text</p></div>', 'P Text'],
  ['<h1><a>High <i>water</i>!</a></h1><figure><img></figure><p>Text</p>', 'IMG '],
  ['<h1>High water in Ness</h1><p>Text</p>', 'H1 High water in Ness'],
  ['<p>High water</p>', 'P High water'],
])('%j begins with %j', (html, first) => {
  const { content } = parse(html)
  hideTitle(content, 'High water')
  beginAtTop(content)
  const { tagName, textContent } = [...content.querySelectorAll('.ArticleBody__start')].at(-1) as Element
  expect(`${tagName} ${textContent}`).toBe(first)
  expect(
    [...content.querySelectorAll('[hidden]')].some((element) =>
      element.contains(content.querySelector('.ArticleBody__start')),
    ),
  ).toBe(false)
})
