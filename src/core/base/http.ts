import { type Reader, readListOf, restoreWhole } from '../../model/field-readers'
import { isRecord } from '../../model/is-record'
import { safeParseJson } from '../../model/text/parse-json'
import { sleep } from '../../model/time/sleep'
import { clientTags } from './client'
import { countRequest } from './quiet'
import { ensureOwnSession, ensureSession, type Session, SessionCache } from './session'
import { settings } from './settings'

/** Texts, forms and files are sent as they are, everything else as JSON. */
export type RequestBody = string | object

/** Headers, and options that say for whom and how the request is sent. */
export interface RequestHeaders {
  /** Requests to the cloud carry the user's token when there is one; `true` demands it, `false` leaves it out. */
  authenticated?: boolean
  /** The answer tells who is signed in. Until it has come, no other request gets the user's token. */
  asksWhoIsHere?: boolean
  /** The request creates something. It is not repeated after a time-out, which might create it twice. */
  once?: boolean
  /** With any text here, the request carries the credential for requests before sign-in. */
  '$Authorization.secrets'?: string
  [header: string]: string | boolean | undefined
}

interface PreparedRequest {
  url: string
  body?: BodyInit
  headers: Headers
  isForCloud: boolean
  /** The session whose token the request carries. */
  session?: Readonly<Session>
}

interface SentRequest extends PreparedRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  once?: boolean
}

/** The cloud's own description of an error. */
type ErrorBody = Pick<
  HttpError,
  'errorCode' | 'errorMessage' | 'errorId' | 'errorDetails' | 'errorType' | 'declineCode'
>

const ATTEMPT_LIMIT = 90_000
const WAITS_BEFORE_RETRY = [10_000, 30_000]
const TIMEOUT_STATUSES = [0, 408, 504]

/**
 * Asks for a record: `getRecord(url, readRecordOf({ ids: readTexts }))`. Returns nothing when the answer is empty, and
 * fails when it is something else, or lacks a field that is needed.
 */
export async function getRecord<Answer>(
  url: string,
  read: Reader<Answer>,
  headers?: RequestHeaders,
): Promise<Answer | undefined> {
  return readRecord(await httpRequest('GET', url, undefined, headers), read)
}

/** Like `getRecord`, for a list. Leaves out items that can't be read. An empty answer is returned as an empty list. */
export async function getList<Item>(
  url: string,
  readItem: Reader<Item>,
  headers?: RequestHeaders,
): Promise<Item[]> {
  return readList(await httpRequest('GET', url, undefined, headers), readItem)
}

/**
 * The answer to a change only needs what is used of it. Otherwise the change counts as failed, and people make it
 * again.
 */
export async function postForRecord<Answer>(
  url: string,
  read: Reader<Answer>,
  body?: RequestBody,
  headers?: RequestHeaders,
): Promise<Answer | undefined> {
  return readRecord(await httpRequest('POST', url, body, headers), read)
}

export async function postForList<Item>(
  url: string,
  readItem: Reader<Item>,
  body?: RequestBody,
  headers?: RequestHeaders,
): Promise<Item[]> {
  return readList(await httpRequest('POST', url, body, headers), readItem)
}

/** Also succeeds when there is nothing to delete: the answer to an earlier attempt may have been lost. */
export async function deleteIfThere(url: string): Promise<void> {
  try {
    await httpRequest('DELETE', url)
  } catch (error) {
    if (!(error instanceof HttpError && error.errorCode === 404)) throw error
  }
}

function readRecord<Answer>(text: string, read: Reader<Answer>): Answer | undefined {
  const answer = parseAnswer(text)
  if (answer === undefined) return undefined
  const record = isRecord(answer) ? read(answer) : undefined
  if (record === undefined) throw new SyntaxError('expected another record')
  return record
}

function readList<Item>(text: string, readItem: Reader<Item>): Item[] {
  const list = readListOf(readItem)(parseAnswer(text) ?? [])
  if (!list) throw new SyntaxError('expected a list')
  return list
}

function parseAnswer(text: string): unknown {
  return (text.trim() && JSON.parse(text)) || undefined
}

/** Returns the text of the answer. Addresses of the cloud are written `!{cloud}/…`. */
export async function httpRequest(
  method: SentRequest['method'],
  url: string,
  body?: RequestBody,
  headers?: RequestHeaders,
): Promise<string> {
  return sendRequest({ method, once: headers?.once, ...(await prepareRequest(url, body, headers)) })
}

export async function prepareRequest(
  url: string,
  body?: RequestBody,
  { authenticated, asksWhoIsHere, '$Authorization.secrets': needsCredential, ...given }: RequestHeaders = {},
): Promise<PreparedRequest> {
  const headers = new Headers()
  for (const [name, value] of Object.entries(given)) {
    if (typeof value === 'string') headers.set(name, value)
  }
  if (needsCredential) headers.set('Authorization', `Basic ${btoa(`tandro:${settings.signInPassword}`)}`)

  const speaksForUser = authenticated ?? isCloudUrl(url)
  const session = speaksForUser ? await ensureOwnSession(asksWhoIsHere) : undefined
  if (authenticated && !session) throw new Error('Bug: authenticated request with no session')
  if (session) headers.set('Authorization', `Bearer ${session.tandroToken}`)

  const isForCloud = isCloudUrl(url)
  return { url: expandUrl(url), body: encodeBody(body, headers), headers, isForCloud, session }
}

export async function sendRequest(request: SentRequest, attempt = 0): Promise<string> {
  const { method, url, isForCloud, session, once } = request
  if (!url) throw new Error('url not specified')

  const answer = await countRequest(sendOnce(request))
  if (!answer) {
    const wait = WAITS_BEFORE_RETRY[attempt]
    if (wait === undefined || once) throw new HttpError({ errorCode: 0, errorMessage: 'network timeout' })
    await sleep(wait)
    return sendRequest(request, attempt + 1)
  }

  const { status, text } = answer
  if (status === 401 && url.includes('/v3/auth/token')) throw new Error('authentication invalidated')
  // Only a request that had the user's token gets the new one: another host must never see it.
  if (status === 401 && session && attempt === 0) {
    const renewed = await renewRefusedSession(session)
    if (renewed) return sendRequest(withSession(request, renewed), 1)
  }
  if (TIMEOUT_STATUSES.includes(status)) {
    throw new HttpError({ errorCode: 0, errorMessage: 'request timed out' })
  }
  if (status < 400) {
    // This is the log-in page of a public network, and the cloud was not reached. Browsers use this error for lost
    // connections.
    if (isForCloud && isMarkup(text)) throw new TypeError('Failed to fetch')
    return text
  }
  if (status === 409) console.warn(`[io] 409 error for ${method} ${url}`)
  throw toHttpError(status, text)
}

/** Returns nothing when the time is up. */
async function sendOnce({ method, url, body, headers }: SentRequest) {
  const signal = AbortSignal.timeout(ATTEMPT_LIMIT)
  try {
    // With its cache enabled, the browser holds back a second request for the same address while the first one hangs.
    const response = await fetch(url, { method, body, headers, signal, cache: 'no-store' })
    return { status: response.status, text: await response.text() }
  } catch (error) {
    if (signal.aborted) return undefined
    throw error
  }
}

/** Another request may have renewed the session since this one was sent, and another user may have signed in. */
async function renewRefusedSession(refused: Readonly<Session>) {
  const isRenewed = SessionCache.load()?.tandroToken !== refused.tandroToken
  const session = await ensureSession(!isRenewed)
  return session?.tandroId === refused.tandroId ? session : undefined
}

function withSession(request: SentRequest, session: Readonly<Session>): SentRequest {
  const headers = new Headers(request.headers)
  headers.set('Authorization', `Bearer ${session.tandroToken}`)
  return { ...request, headers, session }
}

function isCloudUrl(url: string) {
  return url.startsWith('!{cloud}') || url.startsWith('!{cloud-ml}')
}

function expandUrl(url: string): string {
  const tagged =
    isCloudUrl(url) && !url.includes('&ct=') ? `${url}${url.includes('?') ? '&' : '?'}${clientTags}` : url
  const expanded = tagged
    .replace('!{cloud}', () => settings.cloudBase)
    .replace('!{cloud-ml}', () => settings.mlBase)
  return expanded.startsWith('//') ? `https:${expanded}` : expanded
}

function encodeBody(body: RequestBody | undefined, headers: Headers): BodyInit | undefined {
  // The browser sets their content type, which contains the boundary between the parts of a form.
  if (body instanceof FormData || body instanceof Blob) return body
  if (!headers.has('Content-Type')) headers.set('Content-Type', 'application/json')
  return typeof body === 'object' ? JSON.stringify(body, restoreWhole) : body
}

function toHttpError(status: number, text: string) {
  const body = safeParseJson(text)
  // Error pages of broken servers and proxies are no text for a message.
  const errorMessage = status >= 500 || isMarkup(text) ? undefined : text
  const answer: Partial<ErrorBody> = isRecord(body) ? body : { errorMessage }
  return new HttpError({ errorCode: status, ...answer }, isFinal(status, body))
}

function isFinal(status: number, body: unknown): boolean {
  // Public networks and proxies also answer 403, but without the cloud's error body.
  if (status === 403) return isRecord(body) && ('errorMessage' in body || 'errorId' in body)
  return status < 500 && ![401, 408, 429].includes(status)
}

function isMarkup(text: string): boolean {
  return text.trimStart().startsWith('<')
}

/**
 * The cloud has refused the request, or has not answered in time: then `errorCode` is 0. A lost connection is a
 * `TypeError`.
 */
export class HttpError extends Error {
  override readonly name = 'HttpError'
  readonly errorCode: number
  readonly errorMessage?: string
  /** Identifies the failure in the cloud's own logs. */
  readonly errorId?: string
  readonly errorDetails?: unknown
  /** Only the service for the AI's topics names its failures, as in "NotFound". */
  readonly errorType?: string
  readonly declineCode?: string
  /** The cloud has not done what was asked, and would refuse it again. After any other failure it may have done it. */
  readonly isRefusal: boolean

  constructor(
    { errorCode, errorMessage, errorId, errorDetails, errorType, declineCode }: ErrorBody,
    isRefusal = false,
  ) {
    super(errorMessage || 'network error')
    this.errorCode = errorCode
    this.errorMessage = errorMessage
    this.errorId = errorId
    this.errorDetails = errorDetails
    this.errorType = errorType
    this.declineCode = declineCode
    this.isRefusal = isRefusal
  }

  get debugMessage() {
    return [this.errorCode, this.errorMessage, this.errorId].join(' / ')
  }
}

export function isRefusal(error: unknown): error is HttpError {
  return error instanceof HttpError && error.isRefusal
}
