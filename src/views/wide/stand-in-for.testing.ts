import { vi } from 'vitest'
import type { ServiceName } from '../../corvane'
import type { WideServices } from './services'

/** Puts an object in the place of a service that only the website has. End with `vi.restoreAllMocks()`. */
export function standInFor<Name extends keyof WideServices>(
  wideName: Name,
  standIn: Partial<WideServices[Name]>,
) {
  const service = corvane.service.bind(corvane)
  const find = (name: string) => (name === wideName ? standIn : service(name as ServiceName))
  vi.spyOn(corvane, 'service').mockImplementation(find as typeof service)
}
