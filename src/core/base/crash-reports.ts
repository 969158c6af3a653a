import type { Breadcrumb, BrowserOptions, ErrorEvent, EventHint } from '@sentry/browser'
import { clientType, clientVersion } from './client'
import type { IdentityContext } from './identity'
import { settings } from './settings'

type Client = typeof import('./crash-client')
type Transport = ReturnType<Client['makeFetchTransport']>

let loading: Promise<Client> | undefined
let isUserPrivate = false

/** Does nothing without an address for the reports. */
export function startCrashReports() {
  if (!settings.crashReportAddress) return
  loading = import('./crash-client').then((client) => {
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

/** Call this when the user changes: the reports of the next one must not tell what the last one did. */
export async function nameUserInCrashReports(context?: IdentityContext) {
  const client = await loading
  // The last traces go out, or are dropped, as the team of the last user wishes.
  void client?.flush(1)
  isUserPrivate = Boolean(context?.enterprise?.isAdvancedPrivacyEnabled)
  const named = isUserPrivate ? undefined : context
  client
    ?.getIsolationScope()
    .clearBreadcrumbs()
    .setUser(named ? { id: named.userId } : null)
    .setTag('plan', named?.plan)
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
  beforeSend: async (event, hint) => ((await shouldSend(event, hint)) ? cutReport(event) : null),
  beforeSendSpan: (span) => ({ ...span, attributes: cutDetails(span.attributes) }),
  beforeBreadcrumb: cutStep,
}

/**
 * Matches the host and the first part of the path. The rest may name a feed that the user reads, or contain the key of
 * an invitation.
 */
const FIXED_PART = /^(https?:\/\/[^/?#]+)?(\/v3\/\w+)?/

/**
 * Matches the arguments of console calls and what promises are rejected with, which contain records such as the user's
 * searches, and the names of elements, as in `button[aria-label="Follow …"]`.
 */
const TELLING =
  /^(arguments|__serialized__)$|^url\.(query|fragment)$|\b(lcp\.(element|id)|inp\.target|cls\.source\.\d+|script\.invoker)$/

export function cutReport(event: ErrorEvent): ErrorEvent {
  const values = event.exception?.values?.map((error) => ({ ...error, value: cutIds(error.value) }))
  return {
    ...event,
    message: cutIds(event.message),
    exception: values && { values },
    extra: event.extra && cutDetails(event.extra),
  }
}

/** For the steps that have led to a crash. */
export function cutStep(step: Breadcrumb): Breadcrumb {
  const isTouch = step.category?.startsWith('ui.')
  return {
    ...step,
    message: isTouch ? undefined : cutIds(step.message),
    data: step.data && cutDetails(step.data),
  }
}

/**
 * Matches the id of a folder, a board or a mute filter, plain or encoded, and whatever follows: the id ends with a name
 * that may contain blanks, as in "Folder not found. id=user/ada/category/Slow news".
 */
const NAMED_STREAM = /\b(user|enterprise)(\/[^/\s]+\/\w+\/|%2F[^%\s]+%2F\w+%2F).*/is

/** Matches what browsers quote of a text that is no JSON, as in `Unexpected token 'S', "Slow news" is not valid JSON`. */
const QUOTED_ANSWER = /(?<=\bUnexpected (token '.{1,2}',|identifier) ).*/s

/** Leaves out addresses and the ids of streams, as in "feed/https://a.example/rss did not load". */
function cutIds(text?: string): string | undefined {
  return (
    text
      ?.replace(NAMED_STREAM, '…')
      .replace(QUOTED_ANSWER, '…')
      // With the slash in the pattern, a long answer without blanks would hold up the app for seconds.
      .replace(/\S+/g, (word) => (/[/@]|%2F/i.test(word) ? '…' : word))
  )
}

function cutDetails(values: Record<string, unknown>): Record<string, unknown> {
  const cut = Object.entries(values).map(([name, value]) => {
    if (TELLING.test(name)) return [name, undefined]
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
  // While another user comes in, the last one's page is still there, but the services know nobody. And the app may crash
  // before the services exist.
  return isUserPrivate || globalThis.corvane?.service('enterprise')?.askIsAdvancedPrivacyOn()
}

function isSignedIn() {
  return Boolean(globalThis.corvane?.getUserId())
}
