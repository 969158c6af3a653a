/*
 * Checks that asking the same maker again after a failure does not leave a second folder or board
 * in the cloud. The maker has to be the same one, because the attempts are remembered inside it
 * and a new maker would know nothing of the first try. Where a fault is set, it is cleared before
 * the second call, so that this one can succeed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { startServices } from '../../../../local/cloud/start-services.testing'
import { createBoardMaker, createFolderMaker } from './shelf-maker'

beforeEach(() => {
  for (const level of ['log', 'warn'] as const) vi.spyOn(console, level).mockReturnValue()
})

afterEach(async () => {
  await corvane.askFlush()
  corvane.stop('the test is over')
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const services = ['personalcollections', 'enterprisecollections', 'personaltags', 'enterprisetags'] as const

// In the `lost` rows the shelf is created but the call still rejects. In the `status` rows
// creating works and following fails. Either way the second call finds an id that was not in
// `idsBefore`, and saves under that id.
test.each([
  ['own board', 'lost', createBoardMaker, 'personal', '/v3/boards', { path: 'v3/boards', lost: true }],
  [
    'own folder',
    'lost',
    createFolderMaker,
    'personal',
    '/v3/collections',
    { path: 'collections$', lost: true },
  ],
  [
    'folder of the team',
    'not followed',
    createFolderMaker,
    'team',
    '/v3/enterprise/collections',
    { path: 'subscriptions', status: 500 },
  ],
  [
    'board of the team',
    'not followed',
    createBoardMaker,
    'team',
    '/v3/enterprise/tags',
    { path: 'subscriptions', status: 500 },
  ],
] as const)(
  'the %s that was %s is not made a second time',
  async (_, __, createMaker, access, path, fault) => {
    const cloud = await startServices('admin', [...services])
    const askMake = createMaker()
    await cloud.setFaults({ method: 'POST', ...fault })
    await expect(askMake(access, { label: 'Quay' })).rejects.toThrow()
    await cloud.setFaults()

    const { id } = await askMake(access, { label: 'Quay' })
    const made = (await cloud.ask(path)).filter(({ label }: { label: string }) => label.startsWith('Quay'))
    expect(made).toMatchObject([{ id, label: 'Quay' }])
    // `createMaker` calls `askFollow` only for a shelf it finds unfinished, so the user listed
    // here shows that the second call made up for the failed step.
    if (access === 'team') expect(made[0].users).toEqual([{ userId: 'mira' }])
  },
)

test('a board that got a number because its name is taken is not made a second time either', async () => {
  const cloud = await startServices('admin', [...services])
  const askMake = createBoardMaker()
  const listLabels = async () =>
    (await cloud.ask('/v3/boards')).map(({ label }: { label: string }) => label).filter(isSundayReads)
  const isSundayReads = (label: string) => label.startsWith('Sunday reads')
  await cloud.setFaults({ method: 'POST', path: 'v3/boards', lost: true })
  await expect(askMake('personal', { label: 'Sunday reads' })).rejects.toThrow()
  await cloud.setFaults()
  await askMake('personal', { label: 'Sunday reads' })
  // The first label was taken already, so the lost attempt made "Sunday reads 2". The second call
  // accepts the ending " 2" as its own; otherwise a third board would appear.
  expect((await listLabels()).sort()).toEqual(['Sunday reads', 'Sunday reads 2'])
})

test('what was there before is not taken for one’s own', async () => {
  const cloud = await startServices('admin', [...services])
  const askMake = createFolderMaker()
  // The first refusal stores the id of the existing folder in `idsBefore`. Without that, the
  // second round would take the folder for an unfinished one and save over it.
  for (const _ of ['once', 'again']) {
    await expect(askMake('personal', { label: 'Cities' })).rejects.toThrow('duplicate label')
  }
  expect(await cloud.ask('/v3/collections')).toHaveLength(6)
})
