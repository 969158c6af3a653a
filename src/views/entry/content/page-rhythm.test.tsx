/*
 * Runs small pieces of HTML through the steps that even out an article's spacing and mark its
 * start. The first table compares the whole markup after closeGaps. The second calls hideTitle
 * before beginAtTop, since a heading hidden by the one is passed over when the other looks for the
 * first content.
 */
import { expect, test } from 'vitest'
import { beginAtTop, closeGaps, hideTitle } from './page-rhythm'

function parse(html: string) {
  const template = document.createElement('template')
  template.innerHTML = html
  return template
}

const gap = '<span class="ArticleBody__gap"></span>'

// In the first row the lone break after "a" ends a line and stays, while the three after "b"
// become one gap. The blank among them is kept, as no text may get shorter.
test.each([
  ['<p>a<br>b<br><br> <br>c</p>', `<p>a<br>b${gap} c</p>`],
  ['<div>a<br></div><div><br></div><div><br>b</div>', `<div>a<br></div><div>${gap}</div><div>${gap}b</div>`],
  ['<div>a<br><br></div>b<br><div>c</div><br>d', `<div>a${gap}</div>b<br><div>c</div>${gap}d`],
  ['<p><b>a<br></b>b</p><pre>a<br><br>b</pre>', '<p><b>a<br></b>b</p><pre>a<br><br>b</pre>'],
  ['<p><b>&nbsp;</b></p><p>&nbsp;a</p>', '<p><b> </b></p><p>&nbsp;a</p>'],
])('the gaps of %j are closed', (html, closed) => {
  const template = parse(html)
  closeGaps(template.content)
  expect(template.innerHTML).toBe(closed)
})

// A plus is a symbol and no punctuation, so "High water+" differs from the title, while "High
// water!" equals it.
test.each([
  ['<div><p> </p><p>Text</p></div>', 'P Text'],
  ['<h1><a>High <i>water</i>!</a></h1><figure><img></figure><p>Text</p>', 'IMG '],
  ['<b style="font-size: var(--font-size-20)">High water</b><p>Text</p>', 'P Text'],
  ['<h1>High water in Ness</h1><p>Text</p>', 'H1 High water in Ness'],
  ['<h1>High water+</h1><p>Text</p>', 'H1 High water+'],
  ['<h1>High <a href="//a.test">water</a></h1><p>Text</p>', 'H1 High water'],
  ['<h1>High water</h1>', 'H1 High water'],
  ['<p>High water.</p><p>It rises.</p>', 'P High water.'],
  ['<div><b class="twitter-tweet"></b></div><p>Text</p>', 'B '],
  ['<p><a name="top"></a>Text</p>', 'P Text'],
])('%j begins with %j', (html, first) => {
  const { content } = parse(html)
  hideTitle(content, 'High water')
  beginAtTop(content)
  // Ancestors are marked too and come earlier in document order, so the last match is the
  // innermost element.
  const { tagName, textContent } = [...content.querySelectorAll('.ArticleBody__start')].at(-1) as Element
  expect(`${tagName} ${textContent}`).toBe(first)
  expect(content.querySelector('[hidden] .ArticleBody__start, [hidden] [name]')).toBeNull()
})
