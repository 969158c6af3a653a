import type { serviceTable } from './app/services'
import type { ServiceContainer } from './core/base/service-container'

type Table = typeof serviceTable

export type ServiceName = keyof Table
export type Service<Name extends ServiceName> = ReturnType<Table[Name]['factory']>

declare global {
  /** The service container: the only way in which services and views meet services. */
  var corvane: ServiceContainer
}
