/*
 * Shows `ErrorFallback` in place of its children once one of them throws while drawing. React
 * takes the new state from the static method first, and `componentDidCatch` then adds the report's
 * id.
 */
import { Component, type ReactNode } from 'react'
import { askReportCrash } from '../core/base/crash-reports'
import { ErrorFallback } from './ErrorFallback'

interface State {
  /**
   * The wrapper object lets even a thrown `undefined` or `null` count as a failure.
   */
  failure?: { error: unknown }
  eventId?: string
}

/** What a view throws while drawing ends here, not in a blank screen. */
export class RootErrorBoundary extends Component<{ children: ReactNode }, State> {
  override state: State = {}

  static getDerivedStateFromError(error: unknown): State {
    return { failure: { error } }
  }

  override async componentDidCatch(error: unknown) {
    // A report that fails just leaves the message without a reference.
    const eventId = await askReportCrash(error).catch(() => undefined)
    if (eventId) this.setState({ eventId })
  }

  override render() {
    const { failure, eventId } = this.state
    return failure ? <ErrorFallback error={failure.error} eventId={eventId} /> : this.props.children
  }
}
