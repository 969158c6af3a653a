import type { Service, ServiceName } from '../../corvane'
import type { EventMethods, EventsOf } from './observable'

export type EventOf<Name extends ServiceName> = keyof EventsOf<Service<Name>> & string

/** Events by the service that fires them: `{ feeds: ['onFeedsChanged'] }`. */
export type Occasions = { [Name in ServiceName]?: EventOf<Name>[] }

/** Calls the methods on the service's events of the same names. Returns a function that stops this. */
export function hear<Name extends ServiceName>(
  name: Name,
  observer: EventMethods<EventsOf<Service<Name>>>,
): () => void {
  const service = corvane.service(name)
  service.registerObserver(observer)
  return () => service.unregisterObserver(observer)
}

/** Like `hear`, for callers that handle all events in the same way. */
export function observeOccasions(occasions: Occasions, onOccasion: () => void): () => void {
  const stops = Object.entries(occasions).map(([name, events]) =>
    hear(name as ServiceName, Object.fromEntries(events.map((event) => [event, () => onOccasion()]))),
  )
  return () => {
    for (const stop of stops) stop()
  }
}
