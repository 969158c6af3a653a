/*
 * Feeds markup of publishers to sanitizeArticleHtml and compares what is left of it as text. The
 * table covers what runs, sends, loads or takes long, and the tests after it cover embedded
 * players, names, deep nesting and unclosed letters. Settings are filled in before any test runs,
 * because the rows with frames depend on the allowed prefixes. As the comparison is by text, the
 * order of attributes counts too.
 */
import { expect, test } from 'vitest'
import { settings } from '../../../core/base/settings'
import { playerSandbox } from '../../../ui/kit/media/player-frame'
import { findNamed, sanitizeArticleHtml } from './sanitize-article-html'

/**
 * The cleaned nodes are moved into a plain element, since a fragment has no innerHTML to read.
 */
function clean(html: string) {
  const holder = document.createElement('div')
  holder.append(sanitizeArticleHtml(html))
  return holder.innerHTML
}

const player = 'https://www.youtube.com/embed'

// The prefix ends with a slash, yet the row with "/../redirect" also begins with it as text. It is
// dropped because the address, once resolved, lies outside the embed path.
Object.assign(settings, {
  allowedFramePrefixes: [`${player}/`, 'https://open.spotify.com/embed/'],
  youTubePlayer: 'https://player.test/',
})

// An id gets the prefix "user-content-", and so do references to it within a drawing, so that they
// still match and can't meet an id of the app, such as "app". The link to "#b" keeps its address
// as written.
test.each([
  // What runs.
  ['<p onclick="x()">a<script>x()</script></p>', '<p>a</p>'],
  ['<img src="a.png" onerror="x()"><svg onload="x()"></svg>', '<img src="a.png"><svg></svg>'],
  ['<a href="java\nscript:x()">a</a><a href="data:text/html,x">b</a>', '<a>a</a><a>b</a>'],
  ['<svg><a xlink:href="javascript:x()"><text>a</text></a></svg>', '<svg><a><text>a</text></a></svg>'],
  ['<math><mtext href="https://a.test">a</mtext></math>', '<math><mtext>a</mtext></math>'],
  [
    '<form><math><mtext></form><form><mglyph><style></math><img src onerror=x()>',
    '<math><mtext></mtext></math>',
  ],
  ['<frameset><frame src="javascript:x()"></frameset>', ''],
  // What sends, presses, covers or restyles.
  ['<form action="//a.test">a<input name="b"><button>c</button><select><option>d</select></form>', 'acd'],
  ['<map name="m"><area href="//a.test"></map><img usemap="#m">', '<img>'],
  ['<label for="switch">a</label><p tabindex="1" popover aria-owns="app">b</p>', 'a<p>b</p>'],
  ['<style>body { display: none }</style><link rel="stylesheet" href="//a.test">a', 'a'],
  ['</div></main><p id="app" class="Drawer" data-pageelement="yes">a</p>', '<p id="user-content-app">a</p>'],
  // What would be loaded at once.
  [
    '<svg><image href="//a.test"/><pattern><feImage href="//a.test"/></pattern></svg>',
    '<svg><pattern></pattern></svg>',
  ],
  [
    `<svg><g mask="url(//a.test)" fill="u\\72l(//a.test)" filter="image-set('//a.test' 1x)"></g></svg>`,
    '<svg><g></g></svg>',
  ],
  ['<table background="//a.test"></table>', '<table></table>'],
  [
    '<svg><pattern id="a" href="#b"></pattern><g style="fill: url(#a)"></g><a href="#b"></a></svg>',
    '<svg><pattern href="#user-content-b" id="user-content-a"></pattern><g style="fill: url(#user-content-a)"></g><a href="#b"></a></svg>',
  ],
  // What keeps a phone busy for minutes.
  [
    '<svg><filter id="a"><feMorphology radius="900"/></filter><g filter="url(#a)"></g></svg>',
    '<svg><g></g></svg>',
  ],
  [
    '<svg><mask id="mask"><g mask="url(#b)"></g><g style="mask: url(#b)"></g></mask><g mask="url(#b)"></g></svg>',
    '<svg><mask id="user-content-mask"><g></g><g></g></mask><g mask="url(#user-content-b)"></g></svg>',
  ],
  [
    '<svg><pattern id="a"><g fill="url(#b)"></g></pattern><clipPath><g clip-path="URL(#b)"></g></clipPath><marker style="fill: url(#b)"></marker></svg>',
    '<svg><pattern id="user-content-a"><g></g></pattern><clipPath><g></g></clipPath><marker></marker></svg>',
  ],
  ['<img src="\ndata:Image/svg+xml,%3Csvg/%3E"><img src="data:image/gif,a">', '<img src="data:image/gif,a">'],
  // Frames of strangers.
  ['<iframe srcdoc="x"></iframe><iframe src="https://a.test/embed/1">a</iframe>', ''],
  [`<iframe src="https://a.test" data-src="${player}/1"></iframe>`, ''],
  [`<iframe src="${player}/../redirect?q=a.test"></iframe><iframe src="about:blank"></iframe>`, ''],
])('%j becomes %j', (html, cleaned) => {
  expect(clean(html)).toBe(cleaned)
})

test('players wait for their turn, and marks for the reading view stay', () => {
  const policy = `referrerpolicy="strict-origin-when-cross-origin" sandbox="${playerSandbox}"`
  expect(clean(`<iframe src='${player}/1' width="640" allowfullscreen></iframe>`)).toBe(
    `<iframe width="640" allowfullscreen="" data-src="https://player.test/1" ${policy}></iframe>`,
  )
  // A frame that its publisher has deferred already is judged by its data-src. This one has no
  // player to replace it, so its address stays.
  const deferred = '<iframe src="about:blank" data-src="https://open.spotify.com/embed/1"></iframe>'
  expect(clean(deferred)).toBe(`<iframe data-src="https://open.spotify.com/embed/1" ${policy}></iframe>`)
  const marks = '<span class="InlineEntityWrapper rarozare-a" data-entity-id="nlp/f/entity/ioc:1">a</span>'
  expect(clean(marks)).toBe(marks)
})

test('a name is found as its publisher gave it', () => {
  const body = document.createElement('div')
  body.append(sanitizeArticleHtml('<p id="fn:1">a</p><a name="b">b</a>'))
  // The paragraph is asked for by its original name, without the prefix that ids get in the
  // cleaned text.
  expect(findNamed(body, 'fn:1')?.textContent).toBe('a')
  expect(findNamed(body, 'b')?.textContent).toBe('b')
})

test('of thousands of levels some hundred stay, and what follows them is not within them', () => {
  const cleaned = clean(`${'<div>'.repeat(4000)}a${'</div>'.repeat(4000)}<div>b</div>`)
  // Splitting gives one piece more than there are tags: 502 pieces are 501 tags, of which one
  // holds "b". So 500 of the 4000 levels stay.
  expect(cleaned.split('<div>')).toHaveLength(502)
  expect(cleaned).toMatch(/^(<div>)+a(<\/div>)+<div>b<\/div>$/)
  // What is left open ends with its block, and is no level for what follows.
  expect(clean(`${'<div><span>a</div>'.repeat(600)}<ol></ol>`)).toContain('<ol>')
})

test('bold letters that never end make no millions of elements', () => {
  // An HTML parser opens unclosed bold letters again in each later paragraph, so the 700th would
  // hold 700 of them, about 245,000 in all. It limits repeated elements only if their attributes
  // are the same too, hence an id of its own for each.
  const blocks = Array.from({ length: 700 }, (_, number) => `<p><b id="${number}">a</p>`)
  const words = '<p>a <b>word</b></p>'
  // The unclosed ones go and leave their text, while the pair that is closed properly stays.
  expect(clean(blocks.join('') + words)).toBe('<p>a</p>'.repeat(700) + words)
})
