import { vi } from 'vitest'
import type { Service, ServiceName } from '../../corvane'
import { Observable } from './observable'
import type { ServiceContainer } from './service-container'

/** Takes what the real one takes, and may answer whatever the test needs. */
type Fakes<Real> = {
  [Name in keyof Real]?: Real[Name] extends (...given: infer Given) => unknown
    ? (...given: Given) => unknown
    : Real[Name]
}

export type FakeTable = { [Name in ServiceName]?: Fakes<Service<Name>> }

type FakeServices<Table> = {
  [Name in keyof Table]: Name extends ServiceName
    ? Table[Name] & Pick<Service<Name>, keyof Observable>
    : never
}

/**
 * Puts services of a test in the place of the container's: real ones as they are, and records of methods, which
 * are given the events of the service they stand in for. Only what the real ones have is accepted. Everything that
 * floats claims its keys, so there are always `shortcuts`.
 */
export function fakeServices<Table extends FakeTable>(
  table: Table = {} as Table,
  container: Fakes<ServiceContainer> = {},
): FakeServices<Table> {
  const services = Object.fromEntries(
    Object.entries({ shortcuts: { claim() {}, unclaim() {} }, ...table }).map(([name, fake]) => [
      name,
      fake instanceof Observable ? fake : Object.assign(new Observable(name), fake),
    ]),
  )
  const standIn = {
    getUserId: () => 'ada',
    service(name: string) {
      const service = services[name]
      if (!service) throw new Error(`This test has no service "${name}"`)
      return service
    },
  }
  const corvane = Object.assign(new Observable(), standIn, container)
  vi.stubGlobal('corvane', corvane)
  return services as unknown as FakeServices<Table>
}
