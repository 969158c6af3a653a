/*
 * Moves one AI feed from a personal folder into a team folder against a started set of services,
 * and checks what the cloud then holds as the alert's source. The same move runs twice: first to
 * its end, then with an alert update that never answers, to see that the user is told.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../../local/cloud/start-services.testing'
import { getAiFeedId } from '../../../../model/ai/web-alert'
import { LeftnavSectionKeys as keys } from '../../../../model/leftnav/section-keys'
import { moveFeed } from './move-between'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

/**
 * What the rows need besides their type and id. The setters do nothing, as the test calls the move
 * directly and draws no edge.
 */
const row = { isDisabled: false, isDropDisabled: false, setEdge() {}, setIsFeedDraggedOver() {} }

test('an AI feed that moves into the team looks at the team’s feeds, also when its record lacks the id', async () => {
  const folders = ['collections', 'personalcollections', 'enterprisecollections'] as const
  const showError = vi.fn()
  const cloud = await startServices('admin', ['alerts', 'feeds', ...folders], {
    leftnav: { showFeedDragDropPlaceholders() {} },
    tags: { askLabelsIndex: async () => ({}) },
    toast: { showError },
  })
  const records = await cloud.ask('/v3/collections')
  // A replacer that returns undefined makes JSON.stringify leave the key out, so the feed comes
  // back without alertId and the id has to be found from the feed's own id.
  const body = JSON.stringify(records, (key, value) => (key === 'alertId' ? undefined : value))
  await cloud.setFaults({ method: 'GET', path: '^/v3/collections$', status: 200, body })
  const move = () =>
    moveFeed(
      {
        ...row,
        type: keys.feeds,
        id: getAiFeedId('ports-and-piers'),
        collectionId: 'user/mira/category/work',
      },
      { ...row, type: keys.teamCollections, id: 'enterprise/halyard/category/harbour' },
      { askConfirmDrop: async () => true, openCannotDrop() {} },
    )
  await move()
  const { source } = await cloud.ask('/v3/alerts/ports-and-piers')
  expect(source.items).toEqual([{ id: 'enterprise/halyard/category/global.all', type: 'stream' }])

  // This promise never settles, so the second move stays at the alert update. That is why it is
  // started with void: awaiting it would hang the test.
  vi.spyOn(corvane.service('alerts'), 'askUpdateAllPersonalSource').mockReturnValue(new Promise(() => {}))
  // Faked before the move begins, so that timers set during it obey the advance of ten seconds
  // below.
  vi.useFakeTimers()
  void move()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(showError).toHaveBeenCalledWith(expect.stringContaining('No answer'), expect.anything())
})
