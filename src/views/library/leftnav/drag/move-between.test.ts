import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../../local/cloud/start-services.testing'
import { getAiFeedId } from '../../../../model/ai/web-alert'
import { LeftnavSectionKeys as keys } from '../../../../model/leftnav/section-keys'
import { moveFeed } from './move-between'

afterEach(() => vi.unstubAllGlobals())

const row = { isDisabled: false, isDropDisabled: false, setEdge() {}, setIsFeedDraggedOver() {} }

test('an AI feed that moves into the team looks at the team’s feeds, also when its record lacks the id', async () => {
  const folders = ['collections', 'personalcollections', 'enterprisecollections'] as const
  const cloud = await startServices('admin', ['alerts', 'feeds', ...folders], {
    leftnav: { showFeedDragDropPlaceholders() {} },
    tags: { askLabelsIndex: async () => ({}) },
  })
  const records = await cloud.ask('/v3/collections')
  const body = JSON.stringify(records, (key, value) => (key === 'alertId' ? undefined : value))
  await cloud.setFaults({ method: 'GET', path: '^/v3/collections$', status: 200, body })
  await moveFeed(
    { ...row, type: keys.feeds, id: getAiFeedId('ports-and-piers'), collectionId: 'user/mira/category/work' },
    { ...row, type: keys.teamCollections, id: 'enterprise/halyard/category/harbour' },
    { askConfirmDrop: async () => true, openCannotDrop() {} },
  )
  const { source } = await cloud.ask('/v3/alerts/ports-and-piers')
  expect(source.items).toEqual([{ id: 'enterprise/halyard/category/global.all', type: 'stream' }])
})
