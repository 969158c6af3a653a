/*
 * Checks that the characters of HTML, formulas and addresses in an article's values come out of
 * `listCopyForms` escaped for HTML and the formula, and untouched in plain text.
 */
import { expect, test } from 'vitest'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { listCopyForms } from './copy-forms'

/**
 * The id goes into the address as it stands, so its `&` is escaped in the HTML form alone.
 */
const page = 'https://www.tandro.example/i/entry/src_b&c_1'

test('what an article holds adds no markup and ends no formula', () => {
  const entry = makeEntry({
    id: 'src_b&c_1',
    title: 'Salt &lt;b&gt; "light"',
    canonicalUrl: 'https://a.test/?x=1&y="',
    origin: { streamId: 'feed/<i>' },
  })
  const forms = Object.fromEntries(listCopyForms(entry))
  expect(forms['Spreadsheet row']).toBe(`=HYPERLINK("${page}", "Salt <b> ""light""")`)
  // Cut at "_", `src_b&c_1` gives `src`, `b&c` and `1`, and the middle part is the one that
  // counts.
  expect(forms['Mini URL']).toBe('https://www.tandro.example/i/entry/b&c')
  const feedPage = 'https://www.tandro.example/i/subscription/content/feed%2F%3Ci%3E'
  expect(forms['Full article info']).toEqual({
    html: [
      `Tandro article: <a href="${page.replace('&', '&#38;')}">Salt &#60;b&#62; &#34;light&#34;</a>`,
      'Entry ID: src_b&#38;c_1',
      `Feed: <a href="${feedPage}">feed/&#60;i&#62;</a>`,
      'Canonical URL: <a href="https://a.test/?x=1&#38;y=&#34;">https://a.test/?x=1&#38;y=&#34;</a>',
    ].join('<br>'),
    text: [
      'Article: Salt <b> "light"',
      page,
      'Entry ID: src_b&c_1',
      'Feed: feed/<i>',
      feedPage,
      'Canonical URL: https://a.test/?x=1&y="',
    ].join('\n'),
  })
})
