/*
 * Shows nothing in place of children that throw while being drawn, and hands the error to the
 * crash reports.
 */
import { Component, type ReactNode } from 'react'
import { askReportCrash } from '../../../core/base/crash-reports'

/** Leaves out a prompt that can't be drawn. */
export class PromptErrorBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false }

  static getDerivedStateFromError() {
    return { hasFailed: true }
  }

  override componentDidCatch(error: unknown) {
    // A report that fails is only logged; uncaught, it would become an unhandled rejection.
    askReportCrash(error).catch((reason) => console.warn('a crash was not reported', reason))
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children
  }
}
