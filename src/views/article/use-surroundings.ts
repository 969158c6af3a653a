/*
 * Gathers what rows need from several services into one record that they share. SurroundingsStore
 * listens to those services, reads everything anew on an event, and tells its followers only if a
 * value differs. The connections can't be read at once, so they are asked for separately and kept
 * between reads. useSurroundings ties a component to the store.
 */
import { useSyncExternalStore } from 'react'
import type { DisplayMode } from '../../model/display-mode'
import { getSwipeGestures, type SwipeAction, type SwipeSlot } from '../../model/stream/swipe-actions'
import { perApp } from './per-app'

/** What all rows take from the app around them. */
export interface Surroundings {
  displayMode: DisplayMode
  availableWidth: number
  theme: string
  swipeActions: Readonly<Record<SwipeSlot, SwipeAction>>
  isEvernoteConnected: boolean
  isInstapaperConnected: boolean
}

class SurroundingsStore {
  private readonly listeners = new Set<() => void>()
  /**
   * Both count as not connected until the first answer arrives.
   */
  private connections = { isEvernoteConnected: false, isInstapaperConnected: false }
  private current?: Surroundings

  constructor() {
    const tell = () => this.tell()
    const askConnections = () => void this.askConnections()
    corvane.service('resize').registerObserver({ onDisplayResized: tell })
    corvane.service('mobileTheme').registerObserver({ onSystemThemeChange: tell })
    corvane.service('integrations').registerObserver({ onIntegrationConnectionChanged: askConnections })
    corvane.service('preferences').registerObserver({
      // Somebody else may have signed in.
      onPreferencesReady: askConnections,
      onPreferenceChanged: tell,
    })
    askConnections()
  }

  /**
   * Arrow functions in fields, as useSurroundings takes them off the store: they keep `this`, and
   * stay the same function, so React doesn't subscribe again at each render.
   */
  follow = (listener: () => void): (() => void) => {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  get = (): Surroundings => {
    // React compares snapshots by identity. A new record from each call would make it draw without
    // end.
    this.current ??= this.read()
    return this.current
  }

  private read(): Surroundings {
    const resize = corvane.service('resize')
    return {
      ...this.connections,
      displayMode: resize.getDisplayMode(),
      availableWidth: resize.getAvailableWidth(),
      theme: corvane.service('mobileTheme').getTheme(),
      swipeActions: getSwipeGestures(),
    }
  }

  /** Most events change none of these values, and a new record would draw every row of every list again. */
  private tell() {
    // Compared as text, so the record may hold only what JSON can tell apart.
    const next = this.read()
    if (JSON.stringify(next) === JSON.stringify(this.current)) return
    // Must be set before the listeners run, since they lead React to call `get`.
    this.current = next
    for (const listener of this.listeners) listener()
  }

  private async askConnections() {
    const integrations = corvane.service('integrations')
    try {
      // If either question fails, neither answer is taken and the earlier values stay.
      const [isEvernoteConnected, isInstapaperConnected] = await Promise.all([
        integrations.askIsConnected('evernote'),
        integrations.askIsConnected('instapaper'),
      ])
      this.connections = { isEvernoteConnected, isInstapaperConnected }
    } catch (error) {
      console.warn('rows offer no read-later services', error)
    }
    // Runs after a failure as well, but then finds no difference unless something else has
    // changed.
    this.tell()
  }
}

/**
 * One store for each app, so that its observers are registered once and not by every row.
 */
const getSurroundings = perApp(() => new SurroundingsStore())

export function useSurroundings(): Surroundings {
  const { follow, get } = getSurroundings()
  return useSyncExternalStore(follow, get)
}
