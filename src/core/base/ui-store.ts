import { useSyncExternalStore } from 'react'
import type { PageWidthOverride } from '../../model/preferences/entry-layouts'

export type SignInFlow = 'signup' | 'signin'

/** State that is shared by components that are far apart in React's tree. */
export interface UiState {
  /** The flow in which the sign-in drawer is open. */
  signInFlow?: SignInFlow
  isNoteFocused: boolean
  /** Width overrides by position in the page stack. */
  pageWidthClasses: Record<number, PageWidthOverride | undefined>
}

let state: UiState = { isNoteFocused: false, pageWidthClasses: {} }
const listeners = new Set<() => void>()

export const uiStore = {
  get: () => state,
  set(changes: Partial<UiState>) {
    state = { ...state, ...changes }
    for (const listener of [...listeners]) listener()
  },
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}

/** Renders the component again when the value that `read` returns has changed. */
export function useUiState<Value>(read: (state: UiState) => Value): Value {
  return useSyncExternalStore(uiStore.subscribe, () => read(state))
}
