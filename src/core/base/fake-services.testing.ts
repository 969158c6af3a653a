import { vi } from 'vitest'
import type { Service, ServiceName } from '../../corvane'
import { Observable } from './observable'
import type { ServiceContainer } from './service-container'

/** Each method takes the parameters of the real one, but may return whatever the test needs. */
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
 * Replaces the services of the container. Real services are used as they are; a record of methods also gets the events
 * of the service that it replaces. TypeScript accepts only methods that the real service has. There is always a
 * `shortcuts`, because every popover claims its keys there.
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
