import { scheduler } from './scheduler'

/** Events by name, each with the types of its values: `{ onRead: [ids: string[]] }`. */
type EventTable<Events> = { [Name in keyof Events]: unknown[] }

/**
 * Receives events by methods of the same names, by a method `onEvent` for all of them, or as a function. The last two
 * get the name of the event first.
 */
export type Observer<Events> =
  | ((...event: never[]) => unknown)
  | (EventMethods<Events> & { onEvent?(event: string, ...values: never[]): unknown })

export type EventMethods<Events> = {
  [Name in keyof Events]?: Events[Name] extends unknown[] ? (...values: Events[Name]) => unknown : never
}

/** The events of an observable. */
export type EventsOf<Subject> = Subject extends { readonly _events?: infer Events }
  ? NonNullable<Events>
  : never

let generatedIds = 0

/** Base class of the services and of the navigation objects: keeps observers and sends them events. */
export class Observable<Events extends EventTable<Events> = Record<never, never>> {
  /** Never set. It only lets TypeScript infer the events. */
  declare readonly _events?: Events
  readonly id: string
  private observers: (object | ((...event: never[]) => unknown))[] = []

  constructor(id = `pojo-${generatedIds++}`) {
    this.id = id
  }

  registerObserver(observer: Observer<Events>) {
    if (!this.observers.includes(observer)) this.observers.push(observer)
  }

  unregisterObserver(observer: Observer<Events>) {
    this.observers = this.observers.filter((other) => other !== observer)
  }

  removeAllObservers() {
    this.observers = []
  }

  destroy() {
    this.removeAllObservers()
  }

  /** Observers may register and unregister meanwhile: those that have left get no event, new ones only get the next. */
  fire<Name extends keyof Events & string>(event: Name, ...values: Events[Name]) {
    this.tell([...this.observers], event, values)
  }

  /**
   * Like `fire` for each of the values, but faster for thousands of them. Observers that register meanwhile get none.
   */
  fireEach<Name extends keyof Events & string>(event: Name, values: Events[Name][]) {
    const listeners = this.observers.filter((observer) => canHear(observer, event))
    if (listeners.length === 0) return
    for (const each of values) this.tell(listeners, event, each)
  }

  /** Like `fire`, but waits until no touch gesture is in progress. */
  fireWhenIdle<Name extends keyof Events & string>(event: Name, ...values: Events[Name]) {
    scheduler.requestIdleCallback(() => this.fire(event, ...values), event)
  }

  debugObservers() {
    if (this.observers.length === 0) console.log(`[observable:${this.id}] No observers`)
    for (const observer of this.observers) console.log(`[observable:${this.id}] observed by:${observer}`)
  }

  toString() {
    return `[observable:${this.id}(${this.observers.length} observers)]`
  }

  private tell(observers: typeof this.observers, event: string, values: unknown[]) {
    for (const observer of observers) {
      if (!this.observers.includes(observer)) continue
      try {
        notify(observer, event, values)
      } catch (error) {
        console.error('failed to notify observer', observer, error)
      }
    }
  }
}

function canHear(observer: object, event: string): boolean {
  const { [event]: named, onEvent } = observer as Record<string, unknown>
  return [observer, named, onEvent].some((listener) => typeof listener === 'function')
}

/** For observables that pass events on. */
export function notify(
  observer: object | ((...event: never[]) => unknown),
  event: string,
  values: unknown[],
) {
  if (typeof observer === 'function') {
    ;(observer as (event: string, ...values: unknown[]) => unknown)(event, ...values)
    return
  }
  const methods = observer as Record<string, unknown>
  const named = methods[event]
  if (typeof named === 'function') named.apply(observer, values)
  else if (typeof methods.onEvent === 'function') methods.onEvent(event, ...values)
}
