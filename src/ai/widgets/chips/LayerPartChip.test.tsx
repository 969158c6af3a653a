import type { ComponentProps } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { fakeServices } from '../../../core/base/fake-services.testing'
import { OverlayRoot } from '../../../ui/kit/overlay/OverlayRoot'
import { LayerPartChip } from './LayerPartChip'

type Part = Pick<ComponentProps<typeof LayerPartChip>, 'part' | 'type'>

const draw = (part: Part, onDeletePart = vi.fn()) =>
  render(
    <OverlayRoot>
      <LayerPartChip {...part} onDeletePart={onDeletePart} />
    </OverlayRoot>,
  )

beforeEach(async () => {
  fakeServices()
  // The pointer stays where the test before has left it.
  await userEvent.unhover(document.body)
})

const isle = { id: 'nlp/f/entity/isle', label: 'Isle', type: 'org' }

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
])('%s is named and explained', async (_case, part, label, explanation) => {
  await draw(part)
  await page.getByText(label, { exact: true }).hover()
  await expect.element(page.getByRole('tooltip')).toHaveTextContent(explanation)
})

test('a tap on the cross deletes, and explains nothing', async () => {
  const onDeletePart = vi.fn()
  await draw({ type: 'matches', part: isle }, onDeletePart)
  await userEvent.click(page.getByRole('button', { name: 'Delete Isle' }))
  expect(onDeletePart).toHaveBeenCalledExactlyOnceWith(isle)
  await expect.element(page.getByRole('tooltip')).not.toBeInTheDocument()
})
