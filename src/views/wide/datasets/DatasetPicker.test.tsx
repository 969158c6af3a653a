/*
 * Takes one article through the picker with real requests to a local cloud: against a topic, then
 * for it, then neither. Results are checked both on the buttons and by asking the service again.
 */
import { expect, onTestFinished, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { startInBrowser } from '../../../../local/cloud/start-in-browser.testing'
import { TopicDatasets } from '../../../ai/services/topic-datasets'
import { settings } from '../../../core/base/settings'
import { getAllCategoryId } from '../../../model/stream/stream-id'
import { DatasetPicker } from './DatasetPicker'

test('an article speaks for a topic or against it, also for one that has no dataset yet', async () => {
  const cloud = await startInBrowser('admin')
  onTestFinished(() => cloud.stop())
  // Set before the service sends its first request, so that its calls go to the cloud of this
  // test.
  settings.aiStaffBase = `${settings.cloudBase}/v3`
  const { entries } = await corvane.service('reader').askMoreEntries(getAllCategoryId() ?? '', {}, 1)
  const [entry] = entries
  if (!entry) throw new Error('no article')
  entry.jsonInfo.entities = [{ id: 'nlp/f/entity/gz:org:kelp', label: 'Kelp Works' }]
  const service = new TopicDatasets()
  const listExamples = async () => {
    const names = new Map((await service.askListTopicDatasets(false)).map(({ id, name }) => [id, name]))
    const examples = await service.askEntryDatasetIds(entry.id)
    return examples.map(({ datasetId, label }) => `${names.get(datasetId)}: ${label}`)
  }

  await render(<DatasetPicker entry={entry} service={service} />)
  const row = page.getByRole('menuitem', { name: 'Kelp Works' })
  const says = (type: string) => row.getByRole('button', { name: `Mark as ${type}` })
  // A busy row ignores choices, so the next key must wait until the loading icon is gone.
  const askRested = () =>
    expect.poll(() => row.element().querySelector('[class*="loadingIcon"]')).not.toBeInTheDocument()
  // The second click arrives while the row is busy and must be dropped. Let through, it could
  // create the dataset twice or take the label off again.
  await says('negative').dblClick()
  await expect.element(says('negative')).toHaveAttribute('aria-pressed', 'true')
  // The suffix comes from gz:org: in the entity id.
  expect(await listExamples()).toEqual(['Entity Kelp Works (org): NEGATIVE'])
  await askRested()

  await page.getByRole('combobox').fill('kelp')
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await expect.element(says('positive')).toHaveAttribute('aria-pressed', 'true')
  await askRested()
  // Choosing positive a second time takes the label back, which leaves no examples.
  await userEvent.keyboard('{Enter}')
  await expect.poll(listExamples).toEqual([])
})
