/*
 * Draws the footer for five kinds of article and compares the texts of its buttons, in their
 * order, with the expected labels. Each row holds the JSON of the entry, the metadata laid over
 * it, and the labels.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { makeEntry } from '../../../model/entry/fake-entry.testing'
import { FullEntryFooter } from './FullEntryFooter'

const comic = '<img src="https://comic.test/1.png" width="600" height="300" title="It&#39;s Monday">'
const content = (text: string) => ({ content: { content: text } })

// In the long text, 60 times the five characters of 'word ' make 300, the length from which the
// footer no longer offers a caption.
test.each([
  ['an article', content('<p>Text</p>'), {}, ['Share', 'Visit website']],
  ['a picture with something to say', content(comic), {}, ['Hover', 'Visit website']],
  [
    'a picture in a long text',
    content(`${comic}<p>${'word '.repeat(60)}</p>`),
    {},
    ['Share', 'Visit website'],
  ],
  ['a newsletter', content('<p>Text</p>'), { isNewsletter: true }, []],
  [
    'a post on Reddit',
    { originId: 'https://www.reddit.com/r/a/comments/1' },
    { isRedditFeed: true },
    ['Visit website', 'View conversation'],
  ],
])('what is left to do after %s', async (_, json, metadata, labels) => {
  fakeServices({ preferences: { getPreference: () => 'yes' } })
  const entry = makeEntry(json)
  // Has to come before the render, as the footer picks its buttons by the metadata.
  Object.assign(entry.metadata, metadata)
  await render(<FullEntryFooter entry={entry} />)
  const buttons = page.getByRole('button').elements()
  expect(buttons.map((button) => button.textContent)).toEqual(labels)
})
