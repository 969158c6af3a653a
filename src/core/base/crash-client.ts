/** What the app uses of the crash client. The rest of it, two thirds, stays out of the build. */
export {
  browserTracingIntegration,
  captureConsoleIntegration,
  captureException,
  flush,
  getIsolationScope,
  init,
  makeFetchTransport,
} from '@sentry/browser'
