import { scheduler } from './scheduler'

/**
 * Hears events by a function that takes the event's name first, by methods named after events,
 * or by a catch-all `onEvent`.
 */
export type Observer = ((event: string, ...values: never[]) => unknown) | object

let generatedIds = 0

/** Base of the services and of the navigation objects: keeps observers and tells them named events. */
export class Observable {
  readonly id: string
  private observers: Observer[] = []

  constructor(id = `pojo-${generatedIds++}`) {
    this.id = id
  }

  registerObserver(observer: Observer) {
    if (!this.observers.includes(observer)) this.observers.push(observer)
  }

  unregisterObserver(observer: Observer) {
    this.observers = this.observers.filter((other) => other !== observer)
  }

  removeAllObservers() {
    this.observers = []
  }

  destroy() {
    this.removeAllObservers()
  }

  /** Observers may come and go meanwhile: who left is no longer told, who came is told from the next event on. */
  fire(event: string, ...values: unknown[]) {
    for (const observer of [...this.observers]) {
      if (!this.observers.includes(observer)) continue
      try {
        notify(observer, event, values)
      } catch (error) {
        console.error('failed to notify observer', observer, error)
      }
    }
  }

  /** As `fire`, but not while a touch gesture holds the screen. */
  fireWhenIdle(event: string, ...values: unknown[]) {
    scheduler.requestIdleCallback(() => this.fire(event, ...values), event)
  }

  debugObservers() {
    if (this.observers.length === 0) console.log(`[observable:${this.id}] No observers`)
    for (const observer of this.observers) console.log(`[observable:${this.id}] observed by:${observer}`)
  }

  toString() {
    return `[observable:${this.id}(${this.observers.length} observers)]`
  }
}

function notify(observer: Observer, event: string, values: unknown[]) {
  if (typeof observer === 'function') {
    ;(observer as (event: string, ...values: unknown[]) => unknown)(event, ...values)
    return
  }
  const methods = observer as Record<string, unknown>
  const named = methods[event]
  if (typeof named === 'function') named.apply(observer, values)
  else if (typeof methods.onEvent === 'function') methods.onEvent(event, ...values)
}
