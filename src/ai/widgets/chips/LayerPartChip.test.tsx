/*
 * Renders single chips in a real browser page and checks what a user gets from them: the text, the
 * tooltip on hover, and the callbacks for deleting and editing. The table test covers the layer
 * types whose label or explanation is worked out differently, and the later tests cover pointer,
 * touch and keyboard. Mouse position is shared between the tests, so it is reset before each one.
 * Layout matters too: the touch test computes its points from measured boxes, which is why the
 * theme styles are imported.
 */
import type { ComponentProps } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import { finger } from '../../../ui/motion/finger.testing'
import '../../../ui/theme/theme.css'
import { VulnerabilityFlagParts } from '../../vocabulary/vulnerability-filters'
import { LayerPartChip } from './LayerPartChip'

/**
 * Taken from the component, so a changed prop makes the rows below fail type checking.
 */
type Part = ComponentProps<typeof LayerPartChip>

const draw = (props: Part) =>
  render(
    <OverlayRoot>
      <LayerPartChip {...props} />
    </OverlayRoot>,
  )

beforeEach(async () => {
  fakeServices()
  // The mouse is still where the last test has left it.
  await userEvent.unhover(document.body)
})

/**
 * A part with an entity id, which makes its tooltip list names instead of one sentence.
 */
const isle = { id: 'nlp/f/entity/isle', label: 'Isle', type: 'org' }

// Each row holds a case name, the props, the exact chip text and a piece of the tooltip's text.
// Text content joins neighbouring elements without spaces, so the badge "AI" runs into the title.
// In the row with five aliases, the label and the first three aliases give Isle, Isle Inc and ISL
// once the repeated Isle is dropped, and 5 - 3 leaves "2 more".
test.each<[string, Part, string, string]>([
  [
    'a phrase',
    { type: 'matches', part: { text: '"parking meters"' } },
    '"parking meters"',
    'Basic keyword match for "parking meters"',
  ],
  [
    'a website',
    { type: 'matches', part: { text: 'site:isle.example' } },
    'isle.example',
    'Tandro will be searching for this domain pattern in the URL of articles',
  ],
  [
    'a company, by each name once',
    { type: 'matches', part: { ...isle, aliases: ['Isle', 'Isle Inc', 'ISL', 'The Isle', 'Old Isle'] } },
    'Isle',
    'AITandro AI will be looking for:IsleIsle IncISL2 moreLearn more',
  ],
  [
    'a severity',
    { type: 'security', part: 'LOW' },
    'Low Vulnerability CVSS < 5',
    'AITandro AI understands how to recognize articles about low vulnerabilities. It will look for vulnerabilities with a CVSS below 5.',
  ],
  [
    'what is attacked, in another layer a topic',
    { type: 'ttpThreat', part: { id: 'nlp/f/topic/9', label: 'Harbours', type: 'industryTopic' } },
    'Threats Targeting the Harbours',
    'AITandro AI understands how to recognize articles about Harbours',
  ],
  [
    'a prompt',
    { type: 'llm', part: 'trams at night', isExcludeLayer: true },
    'trams at night',
    'AINatural Language FilterExclude articles about trams at night',
  ],
  [
    'top stories',
    { type: 'topStories', part: {} },
    'Top Stories',
    'AIFocus only on the stories that are covered by at least 5 publications.',
  ],
  [
    'a continent',
    { type: 'cyberAttack', part: { type: 'victimContinent', label: 'Asia' } },
    'Asia',
    'AIFilter on cyberattacks targeting a specific continent',
  ],
  [
    'a vendor',
    { type: 'vulnerabilityDashboard', part: { type: 'vendor', label: 'Isle' } },
    'Isle',
    'AIFilter on affected Isle vendor',
  ],
  [
    'what has happened to a vulnerability',
    { type: 'vulnerabilityDashboard', part: VulnerabilityFlagParts.patched, isDashboardAlertLayer: true },
    'Patch Release',
    'AIFilter on vulnerabilities that have been patched',
  ],
  [
    'who has exploited a vulnerability, as in any layer',
    { type: 'vulnerabilityDashboard', part: { type: 'exploitAttribution', label: 'Attribution' } },
    'Attribution',
    'AITandro will be looking for Attribution',
  ],
])('%s is named and explained', async (_case, part, label, explanation) => {
  await draw(part)
  // The match is exact, so a prefix or suffix added to the chip's text fails here, before the
  // tooltip is looked at.
  await page.getByText(label, { exact: true }).hover()
  // A string only has to be contained in the tooltip, so rows may give just the start of a long
  // explanation.
  await expect.element(page.getByRole('tooltip')).toHaveTextContent(explanation)
})

test('a tap on the cross deletes, and explains nothing', async () => {
  const onDeletePart = vi.fn()
  await draw({ type: 'matches', part: isle, onDeletePart })
  await userEvent.click(page.getByRole('button', { name: 'Delete Isle' }))
  // The callback must get the whole part, not its id or label.
  expect(onDeletePart).toHaveBeenCalledExactlyOnceWith(isle)
  // The mouse still rests on the cross after the click, so this also covers hovering over it.
  await expect.element(page.getByRole('tooltip')).not.toBeInTheDocument()
})

test('a finger on a short word does not delete it, one right beside its cross does', async () => {
  const onDeletePart = vi.fn()
  await draw({ type: 'matches', part: { text: 'tram' }, onDeletePart })
  // The cross is the only button here: a keyword chip shows alias suggestions only when it gets
  // `parts` and the flag for them.
  const cross = page.getByRole('button').element().getBoundingClientRect()
  const tap = async (x: number) => {
    await finger.down(x, cross.y + cross.height / 2)
    await finger.up()
  }
  // Five pixels inside the right end of the word, the side nearest to the cross. The touch must
  // count for the word and open the tooltip.
  await tap(page.getByText('tram').element().getBoundingClientRect().right - 5)
  await expect.element(page.getByRole('tooltip')).toBeVisible()
  expect(onDeletePart).not.toHaveBeenCalled()
  // Five pixels outside the cross's own box. This must still delete, so the area that reacts to a
  // finger is wider than the button looks.
  await tap(cross.right + 5)
  // Polls, because the callback may run a little later than the end of the touch.
  await vi.waitFor(() => expect(onDeletePart).toHaveBeenCalledOnce())
})

test('of a product other versions can be asked for; the rest of the part stays', async () => {
  const onEditPart = vi.fn()
  // The range has no `product` at first; the edit adds it from the part's `id`.
  const part = {
    id: 'isle-os',
    label: 'Isle OS',
    type: 'productVersion',
    vulnerabilityFilter: { value: { versionRange: { gte: '1.0', lt: '3.0' } } },
  }
  await draw({ type: 'vulnerabilityDashboard', part, onEditPart })
  await expect.element(page.getByText('Isle OS 1.0 - 3.0')).toBeVisible()
  await page.getByRole('button', { name: 'Edit version' }).click()
  const to = page.getByRole('textbox', { name: 'to v' })
  await to.fill('4.0')
  // The explanation must not stay open over the fields while the user is typing.
  await expect.element(page.getByRole('tooltip')).not.toBeInTheDocument()
  await userEvent.type(to, '{Enter}')
  // Only `lt` was changed in the form, so `gte` must come back as it was.
  const value = { product: 'isle-os', versionRange: { gte: '1.0', lt: '4.0' } }
  expect(onEditPart).toHaveBeenCalledExactlyOnceWith({ ...part, vulnerabilityFilter: { value } })
})
