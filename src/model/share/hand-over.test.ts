/*
 * Checks the HTML that notes are built from and the request that hands an article to the partner
 * service. Both use one article whose title, address and source title hold characters that mean
 * something in HTML or in a query. The faked network rejects the request, so the hand-over also
 * runs through its error path.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeServices } from '../../core/base/fake-services.testing'
import { settings } from '../../core/base/settings'
import { makeEntry } from '../entry/fake-entry.testing'
import { buildImageShareHtml, buildShareHtml } from './share-html'
import { shareToRedef } from './share-to-redef'

afterEach(() => vi.unstubAllGlobals())

const entry = makeEntry({
  id: 'a',
  title: 'Kelp & salt',
  canonicalUrl: 'https://a.test/?q="><script>',
  origin: { title: 'Salt & "light"' },
})

test('a note keeps the passage as it is, and nothing else can add markup', () => {
  const html = buildShareHtml('<b>Sea</b>', entry)
  expect(html).toMatch(
    /^<b>Sea<\/b>\n<br><br><br>\nSource: <a href="[^"<>]+">Salt &#38; &#34;light&#34;<\/a><br>\n$/,
  )
  const picture = buildImageShareHtml('https://a.test/"onload="x', '<i>Pier</i>', entry)
  expect(picture).toMatch(/^<img src="https:\/\/a.test\/&#34;onload=&#34;x" alt=""\/><br\/>\n&#60;i&#62;Pier/)
})

test.each([
  ['REDEFSTAGE', 'https://staging.test'],
  ['OTHER REDEF', 'https://partner.test'],
  ['', undefined],
])('with the customization %j articles go to %s', async (customization, partner) => {
  Object.assign(settings, { redefBase: 'https://partner.test', redefStagingBase: 'https://staging.test' })
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const POST = vi.fn(async (_url: string) => Promise.reject(new TypeError('offline')))
  fakeServices({ net: { POST }, preferences: { getPreference: () => customization } })
  await shareToRedef(entry)
  const url = POST.mock.lastCall?.[0]
  // Cutting at the path leaves the base address of the partner. With an empty customization
  // nothing is posted, so there is no address and both sides are undefined.
  expect(url?.split('/add/tandro/?id=a&url=https%3A')[0]).toBe(partner)
  if (partner) expect(warn).toHaveBeenCalledWith('[web] failed to share with REDEF:TypeError -- offline')
})
