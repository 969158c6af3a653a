/*
 * Tests the cloud from outside, by handing requests to `cloud.request` with no server in between,
 * and checks the worlds it is stocked with. `openWorld` supplies the tokens and the cookie that
 * the requests carry. `submitSignIn` and `exchange` are the two halves of a login: the first gets
 * a code from the page, the second trades it for tokens. Where a test asks a second cloud about a
 * world of the first, that stands for a restart.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import type { CollectionJson } from '../../src/model/library/collection'
import { insights } from './articles/insights.ts'
import { ask, type Cloud, openWorld, origin } from './ask-cloud.testing.ts'
import { createCloud } from './cloud.ts'
import { publishers } from './resources/source-seeds.ts'
import { createWorld } from './world.ts'

/**
 * Verifier and challenge are a pair: under `S256` the challenge is the SHA-256 hash of the
 * verifier in base64url. Changing one without the other makes the exchanges fail that should
 * succeed.
 */
const verifier = 'dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk'
const challenge = 'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM'

// Also runs after a failed test, so the moved clock of the last token test can't leak into the
// tests behind it.
afterEach(() => void vi.useRealTimers())

/** The address at which a sign-in page ends. */
async function submitSignIn(cloud: Cloud, cookie: string, form: Record<string, string>, changes = {}) {
  const query = new URLSearchParams({
    client_id: 'tandro',
    redirect_uri: 'tandro://oauth',
    state: 'its~state',
    code_challenge: challenge,
    code_challenge_method: 'S256',
    ...changes,
  })
  const page = await cloud.request(`${origin}/cloud/v3/auth/auth?${query}`, {
    method: 'POST',
    headers: { Cookie: cookie },
    body: new URLSearchParams(form),
  })
  // A page without such a link leaves `address` undefined. The result is then empty and `get`
  // returns null, while `status` still tells what happened.
  const address = /href="(tandro:[^"]+)"/.exec(await page.text())?.[1]
  // The address was cut out of HTML, where `&` is written `&amp;`. Without turning it back,
  // `code=1&amp;state=2` would give a field named `amp;state`.
  return { status: page.status, result: new URLSearchParams(address?.replaceAll('&amp;', '&').split('?')[1]) }
}

/**
 * `form` decides the kind of exchange: a code with its verifier, or `grant_type` with a refresh
 * token.
 */
async function exchange(cloud: Cloud, cookie: string, form: Record<string, string>) {
  const answer = await cloud.request(`${origin}/cloud/v3/auth/token`, {
    method: 'POST',
    headers: { Cookie: cookie },
    body: new URLSearchParams({ client_id: 'tandro', redirect_uri: 'tandro://oauth', ...form }),
  })
  return { status: answer.status, body: await answer.json() }
}

describe('signing in', () => {
  test('a code is good once, and only with the text behind its challenge', async () => {
    const cloud = createCloud()
    const { cookie } = await openWorld(cloud)
    const signIn = async () => {
      const { result } = await submitSignIn(cloud, cookie, { action: 'enter', email: 'ada@halyard.example' })
      expect(result.get('state')).toBe('its~state')
      return result.get('code') ?? ''
    }

    expect(await exchange(cloud, cookie, { code: await signIn(), code_verifier: 'guessed' })).toMatchObject({
      status: 401,
      body: { errorCode: 401 },
    })
    // A fresh code, since the one above went into the failed attempt. This one is used twice with
    // the right verifier, and the second time it must be refused.
    const code = await signIn()
    const first = await exchange(cloud, cookie, { code, code_verifier: verifier })
    expect(first.body).toMatchObject({ id: 'ada', provider: 'TandroLogin', is_new_account: false })
    expect((await ask(cloud, first.body.access_token, '/v3/profile')).body.email).toBe('ada@halyard.example')
    expect((await exchange(cloud, cookie, { code, code_verifier: verifier })).status).toBe(401)
  })

  test('an account of the phone needs the password of the app, and hears of an older login', async () => {
    const cloud = createCloud()
    const script = await (await cloud.request(`${origin}/cloud/local/settings.js`)).text()
    const password = /"signInPassword":"([^"]+)"/.exec(script)?.[1]
    const post = async (path: string, body: object, credential = `tandro:${password}`) => {
      const headers = { Authorization: `Basic ${btoa(credential)}` }
      const answer = await cloud.request(`${origin}/cloud/v3/auth/${path}`, {
        method: 'POST',
        headers,
        body: JSON.stringify(body),
      })
      return { status: answer.status, body: await answer.json() }
    }

    // Three parts divided by dots, of which only the middle one, base64 of a JSON record, has
    // content. That is enough here to name the account.
    const lou = { provider: 'Google', token: `.${btoa('{"email":"lou@twofold.example"}')}.` }
    expect((await post('suggestions', lou)).body).toEqual({
      found: true,
      tandroLoginExists: true,
      suggestedProvider: 'WindowsLive',
    })
    // The order matters: this login is what changes the suggestion for the same account from
    // `WindowsLive` above to `Google` below.
    expect((await post('fastline', lou)).body.provider).toBe('Google')
    expect((await post('suggestions', lou)).body.suggestedProvider).toBe('Google')
    expect((await post('fastline', lou, 'tandro:guessed')).status).toBe(401)
    expect((await post('fastline', { ...lou, token: 'nonsense' })).status).toBe(401)
  })

  test('the page sends codes to nobody else, and shows no markup from its address', async () => {
    const cloud = createCloud()
    const { cookie } = await openWorld(cloud)
    const refused = await submitSignIn(cloud, cookie, { action: 'refuse' })
    expect(refused.result.get('error')).toBe('access_denied')

    for (const address of ['https://stranger.example/', 'javascript:alert(1)', 'tandro://oauth.stranger']) {
      const form = { action: 'enter', email: 'ada@halyard.example' }
      expect(await submitSignIn(cloud, cookie, form, { redirect_uri: address })).toMatchObject({
        status: 400,
      })
    }
    const query = `redirect_uri=tandro://oauth&code_challenge=x&code_challenge_method=S256`
    // Put into an attribute as it stands, this would close the attribute and its tag and start a
    // script.
    const hint = encodeURIComponent('"><script>alert(1)</script>')
    const page = await cloud.request(`${origin}/cloud/v3/auth/auth?${query}&loginHint=${hint}`)
    expect(await page.text()).not.toContain('<script>alert')
  })
})

describe('worlds', () => {
  test('do not see each other, while the members of a team do', async () => {
    const cloud = createCloud()
    const [one, other] = [await openWorld(cloud), await openWorld(cloud)]
    const { admin, viewer } = one.sessions
    await ask(cloud, admin.tandroToken, '/v3/enterprise', 'POST', { label: 'Halyard & Daughters' })
    await ask(cloud, admin.tandroToken, '/v3/preferences', 'POST', { theme: 'night' })

    const teamOf = async (token: string) => (await ask(cloud, token, '/v3/enterprise')).body.label
    expect(await teamOf(viewer.tandroToken)).toBe('Halyard & Daughters')
    expect(await teamOf(other.sessions.admin.tandroToken)).toBe('Halyard')
    expect((await ask(cloud, viewer.tandroToken, '/v3/preferences')).body).toEqual({})
    expect((await ask(cloud, viewer.tandroToken, '/v3/enterprise', 'POST', { label: 'Mine' })).status).toBe(
      403,
    )
  })

  test('misbehave one by one', async () => {
    const cloud = createCloud()
    const [ill, well] = [await openWorld(cloud), await openWorld(cloud)]
    const token = ill.sessions.admin.tandroToken
    // `path` is a regular expression. The first rule is for GET only, which is why the POST to the
    // same path further down gets through.
    await ask(cloud, token, '/local/faults', 'PUT', [
      { method: 'GET', path: '^/v3/profile$', status: 503, body: '"try later"' },
      { path: 'preferences', cut: true },
    ])
    expect(await ask(cloud, token, '/v3/profile')).toEqual({ status: 503, body: 'try later' })
    await expect(ask(cloud, token, '/v3/preferences')).rejects.toThrow(SyntaxError)
    expect((await ask(cloud, token, '/v3/profile', 'POST', {})).status).toBe(200)

    // A new PUT replaces the rules before it, so `preferences` is no longer cut. With `lost` the
    // caller gets an error although the cloud has done the work: the theme is found saved
    // afterwards.
    await ask(cloud, token, '/local/faults', 'PUT', [{ method: 'POST', path: 'preferences', lost: true }])
    await expect(ask(cloud, token, '/v3/preferences', 'POST', { theme: 'night' })).rejects.toThrow()
    expect((await ask(cloud, token, '/v3/preferences')).body.theme).toBe('night')
    expect((await ask(cloud, well.sessions.admin.tandroToken, '/v3/profile')).status).toBe(200)

    // An empty pattern matches any path. The request below goes to the cloud directly because
    // `ask` would fail on parsing HTML.
    const logIn = { path: '', status: 200, body: '<!doctype html>Log in to this network' }
    await ask(cloud, token, '/local/faults', 'PUT', [logIn])
    const headers = { Authorization: `Bearer ${token}` }
    const page = await cloud.request(`${origin}/cloud/v3/markers`, { method: 'POST', headers })
    expect([page.status, page.headers.get('Content-Type')]).toEqual([200, 'text/html'])
    expect(await page.text()).toBe(logIn.body)
  })

  test('can be stocked with three thousand sources, also after a restart', async () => {
    const answer = await createCloud().request(`${origin}/cloud/local/worlds?stocked=true`, {
      method: 'POST',
    })
    const { sessions } = await answer.json()
    const { body } = await ask(createCloud(), sessions.admin.tandroToken, '/v3/collections')
    // Thirty feeds mark the stocked folders: 100 of them make 3000, and the set shows that no
    // title occurs twice.
    const stocked: CollectionJson[] = body.filter(({ feeds }: CollectionJson) => feeds?.length === 30)
    expect(stocked).toHaveLength(100)
    expect(new Set(stocked.flatMap(({ feeds = [] }) => feeds.map(({ title }) => title))).size).toBe(3000)
  })

  test('begin alike, with nothing newer than now and every picture in its place', async () => {
    const now = Date.now()
    // With the same name and the same moment, two worlds must come out equal, so nothing in them
    // may depend on chance or on when they were made.
    const world = createWorld('one', now)
    expect(createWorld('one', now)).toEqual(world)

    const entries = [...world.entries.values()]
    expect(entries.filter(({ published }) => published > now)).toEqual([])
    const cloud = createCloud()
    // The maps are spread because `JSON.stringify` writes a bare Map as `{}`. An address ends at a
    // quotation mark, a backslash or a space, since it may sit in escaped HTML.
    const pictures = JSON.stringify([entries, [...world.sources], [...world.accounts]]).match(
      /local-cloud:[^"\\ ]+/g,
    )
    // Whatever its last part is, a picture is drawn for it.
    const kinds = new Map(pictures?.map((address) => [address.replace(/[^/]+$/, ''), address]))
    const missing = [...kinds.values()].map(async (address) => {
      const path = address.replace('local-cloud:', '')
      const isPicture = path.startsWith('/pictures/')
      const answer = await cloud.request(`${origin}/cloud${path}${isPicture ? '=s8' : ''}`)
      return answer.ok ? [] : [address]
    })
    // One address is expected to fail. Another one in this list means that an entry, a source or
    // an account points to a picture nobody draws.
    expect((await Promise.all(missing)).flat()).toEqual([
      'local-cloud:/pictures/articles/nobody/nothing/gone',
    ])
  })
})

test('the articles, what the AI says of them and the folders fit together', () => {
  const { entries, sources, folders } = createWorld('one', Date.now())
  const articles = [...entries.values()]
  const followed = [...folders.values()].flatMap(({ feeds }) => feeds.map(({ id }) => id))
  expect(followed.filter((id) => !sources.has(id))).toEqual([])

  const ages = new Map(articles.map(({ alternate = [], published }) => [alternate[0]?.href, published]))
  const papers = Object.values(publishers).map(({ website }) => website)
  const ofPapers = articles.filter(({ origin }) => papers.includes(origin.htmlUrl))
  // Collects the links that don't fit: those from a paper's article to a paper, where the target
  // is newer or isn't among the articles at all. An unknown address counts as infinitely new and
  // so fails too; a target published at the same moment passes.
  const toNothingOlder = ofPapers.flatMap(({ content, published }) =>
    [...(content?.content?.matchAll(/<a href="([^"]+)"/g) ?? [])]
      .map(([, address = '']) => address)
      .filter((address) => papers.some((website) => address.startsWith(website)))
      .filter((address) => (ages.get(address) ?? Number.POSITIVE_INFINITY) > published),
  )
  expect(toNothingOlder).toEqual([])

  // `insights` is keyed by headline, so a changed title would leave its insight without an
  // article.
  const headlines = articles.map(({ title }) => title)
  expect(Object.keys(insights).filter((headline) => !headlines.includes(headline))).toEqual([])
})

describe('tokens', () => {
  test('outlive a restart, also those of people who signed up', async () => {
    const before = createCloud()
    const { sessions, cookie } = await openWorld(before)
    const signUp = { mode: 'signup' }
    const { result } = await submitSignIn(
      before,
      cookie,
      { action: 'enter', email: 'Una@new.example' },
      signUp,
    )
    const una = await exchange(before, cookie, { code: result.get('code') ?? '', code_verifier: verifier })
    expect(una.body.is_new_account).toBe(true)

    const after = createCloud()
    expect((await ask(after, sessions.editor.tandroToken, '/v3/profile')).body.fullName).toBe('Ada Fenwright')
    // No cookie is sent, so the refresh token must bring the world and the new account with it.
    const renewed = await exchange(after, '', {
      grant_type: 'refresh_token',
      refresh_token: una.body.refresh_token,
    })
    expect((await ask(after, renewed.body.access_token, '/v3/profile')).body.email).toBe('una@new.example')
  })

  test('die with the sign-in, the account or their time', async () => {
    const cloud = createCloud()
    const { admin, editor, viewer } = (await openWorld(cloud)).sessions
    const statusOf = async (token: string) => (await ask(cloud, token, '/v3/profile')).status
    const renew = (refresh_token: string) =>
      exchange(cloud, '', { grant_type: 'refresh_token', refresh_token }).then(({ status }) => status)

    await ask(cloud, admin.tandroToken, '/v3/auth/logout', 'POST')
    expect([await statusOf(admin.tandroToken), await renew(admin.tandroRefreshToken)]).toEqual([401, 401])

    await ask(cloud, editor.tandroToken, '/v3/profile', 'DELETE')
    expect([await statusOf(editor.tandroToken), await renew(editor.tandroRefreshToken)]).toEqual([401, 401])
    expect((await ask(cloud, editor.tandroToken, '/v3/auth/logout', 'POST')).status).toBe(200)

    // Twenty seconds past the expiry of the access token: that one is refused while the refresh
    // token still works. Only `Date` is faked, so real timers keep running for whatever the
    // requests wait on.
    vi.useFakeTimers({ now: viewer.tandroExpirationTime + 20_000, toFake: ['Date'] })
    expect([await statusOf(viewer.tandroToken), await renew(viewer.tandroRefreshToken)]).toEqual([401, 200])
    expect(await statusOf('not a token')).toBe(401)
  })
})

test('ids hold slashes, commas and per cent signs', async () => {
  const cloud = createCloud()
  const token = (await openWorld(cloud)).sessions.admin.tandroToken
  const id = 'vulnerability/m/entity/CVE-2025-904410'
  expect((await ask(cloud, token, `/v3/entities/${encodeURIComponent(id)}?withStats=true`)).body.id).toBe(id)
  // Encoded, this id travels as `100%252F`. Decoding once gives `100%2F` back, decoding twice
  // would make it `100/`. With no entity of that id, the answer is an empty record.
  expect((await ask(cloud, token, `/v3/entities/${encodeURIComponent('100%2F')}`)).body).toEqual({})

  // Read by people who have not signed in yet.
  const keys = ['en:tech', 'en:data science', 'ja:you-xi'].map(encodeURIComponent).join(',')
  // The keys were encoded one by one and joined with bare commas, so a comma in the path separates
  // two keys; one inside a key would be `%2C`.
  const topics = await cloud.request(`${origin}/cloud/v3/topics/discover/${keys}?ct=x`)
  expect(await topics.json()).toMatchObject([
    { topicId: 'tech', topFeedInfo: { title: 'Copperfold' } },
    { topicId: 'data science' },
    { topicId: 'you-xi', language: 'ja' },
  ])
})

test('what a client writes stays its own and changes no rights', async () => {
  const cloud = createCloud()
  const { viewer, loner } = (await openWorld(cloud)).sessions
  // Parsed from text because `__proto__` in an object literal would set the prototype, while
  // `JSON.parse` makes it an ordinary own field.
  const settings = JSON.parse(
    '{"__proto__":{"a":1},"swipes":{"left":"save"},"off":false,"size":3,"gone":"x"}',
  )
  await ask(cloud, viewer.tandroToken, '/v3/preferences', 'POST', settings)
  await ask(cloud, viewer.tandroToken, '/v3/preferences', 'POST', { gone: '==DELETE==' })
  const { body } = await ask(cloud, viewer.tandroToken, '/v3/preferences')
  // Compares the first four pairs, in order: `gone` was deleted, and `__proto__` only shows up
  // here if it was stored as a field.
  expect(Object.entries(body)).toEqual(Object.entries(settings).slice(0, 4))

  const claims = { id: 'mira', plan: 'enterprise', enterpriseName: 'halyard', enterpriseRoles: ['admin'] }
  const profile = await ask(cloud, loner.tandroToken, '/v3/profile', 'POST', { ...claims, fullName: 'Tom' })
  expect(profile.body).toMatchObject({ id: 'tomas', plan: 'free', fullName: 'Tom' })
  expect(profile.body).not.toHaveProperty('enterpriseName')
  expect(await ask(cloud, loner.tandroToken, '/v3/preferences', 'POST', [1])).toMatchObject({ status: 400 })
})
