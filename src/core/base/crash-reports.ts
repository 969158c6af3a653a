import type { BrowserOptions, ErrorEvent, EventHint } from '@sentry/browser'
import { clientType, clientVersion } from './client'
import { settings } from './settings'

type Client = typeof import('@sentry/browser')
type Transport = ReturnType<Client['makeFetchTransport']>

let loading: Promise<Client> | undefined

/** Does nothing without an address for the reports. */
export function startCrashReports() {
  if (!settings.crashReportAddress) return
  loading = import('@sentry/browser').then((client) => {
    client.init({
      ...options,
      transport: (transportOptions) => holdBackTraces(client.makeFetchTransport(transportOptions)),
      integrations: [
        client.captureConsoleIntegration({ levels: ['error'] }),
        client.browserTracingIntegration(),
      ],
    })
    return client
  })
  loading.catch((error) => console.warn('crash reports could not be started', error))
}

/** Returns the id of the report. */
export async function askReportCrash(error: unknown): Promise<string | undefined> {
  const client = await loading
  return client?.captureException(error)
}

export async function nameUserInCrashReports(userId: string | undefined, plan: string) {
  const client = await loading
  client?.setUser(userId ? { id: userId } : null)
  if (userId) client?.setTag('plan', plan)
}

const options: BrowserOptions = {
  dsn: settings.crashReportAddress,
  attachStacktrace: true,
  initialScope: {
    tags: { application: clientType, applicationVersion: clientVersion },
  },
  tracesSampler: ({ parentSampled }) => {
    if (parentSampled !== undefined) return parentSampled
    return isSignedIn() ? 0.01 : 0.001
  },
  ignoreSpans: [{ op: /^resource\./ }, { op: /^browser\.(DNS|connect|cache)$/ }],
  denyUrls: [
    ...[settings.socialWidgetsScript].filter(Boolean),
    /beacon[^/]*\.js/i,
    /extensions\//i,
    /^(chrome|moz-extension|chrome-extension):\/\//i,
    /^safari-extension:/i,
    /<anonymous>/i,
    /C:\\|\/Users\/|\/Applications\/|\/opt\/|\/home\//,
  ],
  ignoreErrors: [
    /^Permission denied to access property "type"$/,
    /^Non-Error promise rejection captured with value: undefined$/,
    /^can't redefine non-configurable property "userAgent"$/,
    /^AbortError:/,
    'ResizeObserver loop limit exceeded',
    '`setReturnFocus` as selector refers to no known node',
    'TypeError: Failed to fetch',
    'TypeError: Load failed',
    'TypeError: NetworkError when attempting to fetch resource.',
  ],
  beforeSend: async (event, hint) => ((await shouldSend(event, hint)) ? event : null),
  beforeSendSpan: (span) => ({ ...span, attributes: cutAddresses(span.attributes) }),
  beforeBreadcrumb: (crumb) => ({ ...crumb, data: crumb.data && cutAddresses(crumb.data) }),
}

/**
 * Matches the host and the first part of the path. The rest may name a feed that the user reads, or contain the key of
 * an invitation.
 */
const FIXED_PART = /^(https?:\/\/[^/?#]+)?(\/v3\/\w+)?/

export function cutAddresses(values: Record<string, unknown>): Record<string, unknown> {
  const cut = Object.entries(values).map(([name, value]) => {
    if (name === 'url.query' || name === 'url.fragment') return [name, undefined]
    const isAddress = typeof value === 'string' && /^(https?:\/)?\//.test(value)
    return [name, isAddress ? FIXED_PART.exec(value)?.[0] : value]
  })
  return Object.fromEntries(cut)
}

/** Drops the performance traces of teams with advanced privacy. `shouldSend` has already filtered the crash reports. */
export function holdBackTraces(transport: Transport): Transport {
  return {
    ...transport,
    async send(envelope) {
      const isTrace = envelope[1].some(([{ type }]) => type === 'span' || type === 'transaction')
      return isTrace && (await isPrivate()) ? {} : transport.send(envelope)
    },
  }
}

export async function shouldSend(event: ErrorEvent, hint: EventHint): Promise<boolean> {
  if (event.tags?.section) return true
  const error = hint.originalException instanceof Error ? hint.originalException : hint.syntheticException
  if (error && isNoise(error)) return false
  if (await isPrivate()) return false
  if (isSignedIn()) return true
  const message = event.message ?? ''
  if (message === 'XHR Spam' || message.toLowerCase().includes('not supported on icons')) return true
  return Math.random() < 0.1
}

function isNoise({ name, message, stack = '' }: Error) {
  return (
    ['safari-extension:', 'web-bsa', 'buildHatebuLink'].some((text) => stack.includes(text)) ||
    name === 'ChunkLoadError' ||
    (name === 'UnhandledRejection' && message.includes('Object Not Found Matching Id')) ||
    ['[BSA] failed to get ad', 'request timed out', 'too many requests'].some((text) =>
      message.includes(text),
    )
  )
}

async function isPrivate() {
  // The app may crash before the services exist.
  return globalThis.corvane?.service('enterprise')?.askIsAdvancedPrivacyOn()
}

function isSignedIn() {
  return Boolean(globalThis.corvane?.getUserId())
}
