/*
 * Plays the part of outside services: a consent page connects one to an account or its team, and
 * later calls leave notes and bookmarks there. Connecting starts from a pending request in the
 * world, found by its state key, and ends on a page that leads back to the app. The outcome is
 * kept as flags in the details of the account or the info of the team. The Evernote and Instapaper
 * routes check the account's flag, and that consent has not expired, before they answer.
 */
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import {
  BusinessIntegrations,
  IntegrationDisplayNames,
  type IntegrationId,
} from '../../../src/model/account/integrations.ts'
import type { Account } from '../accounts.ts'
import { type Fields, readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { hash } from '../pictures/random.ts'
import type { World } from '../world.ts'
import { brokenLinkPage, consentPage, returnPage } from './sign-in-pages.ts'

/** Outside services that act for people: how they are connected, and what is kept there. */
export const connections = new Hono<CloudEnv>()
  .on(['GET', 'POST'], ['/v3/microsoft/liveAuth', '/v3/:service/auth'], async (context) => {
    const { world } = context.var
    const service = serviceIn(context)
    const key = context.req.query('stateKey') ?? ''
    const request = world.connectionRequests.get(key)
    // The account comes from the pending request and not from a signed-in caller. An unknown key
    // leads to an empty account id and so to the page for broken links.
    const account = world.accounts.get(request?.account ?? '')
    // The redirect address ties the request to one service: a key issued for evernote does not
    // work under the path of instapaper.
    if (!service || !request || !account || request.redirectUri !== `tandro://oauth/${service}`) {
      return context.html(brokenLinkPage(), 400)
    }
    // Looking at the page leaves the request pending, so it can be loaded again before somebody
    // decides.
    if (context.req.method === 'GET') return context.html(consentPage(IntegrationDisplayNames[service]))

    // Both answers use up the key, so a second POST gets the page for broken links. Nothing is
    // awaited between the lookup and this line, so two POSTs at once cannot both get through.
    world.connectionRequests.delete(key)
    const { action } = await context.req.parseBody()
    // Anything but "allow" counts as a refusal. It leaves the flags alone, so a connection made
    // earlier stays.
    if (action !== 'allow') return context.html(returnPage(`${request.redirectUri}?error=access_denied`))
    setConnected(world, account, service, true)
    return context.html(returnPage(request.redirectUri))
  })
  .on('DELETE', ['/v3/microsoft/liveAuth', '/v3/:service/auth'], (context) => {
    const service = serviceIn(context)
    if (!service) return context.notFound()
    setConnected(context.var.world, signedIn(context), service, false)
    return context.json({})
  })

  .get('/v3/evernote/notebooks', (context) => {
    requireConsent(context, 'evernote')
    const withBusiness = context.req.query('includeBusiness') === 'true'
    return context.json({ notebooks: notebooks.filter(({ type }) => withBusiness || type !== 'business') })
  })
  /** Notes of whole articles are remembered with them, those of passages are not. */
  .post('/v3/evernote/note', async (context) => {
    const account = requireConsent(context, 'evernote')
    const note = await readRecord(context)
    // The number in the address is taken from the JSON text of the whole note, so it depends on
    // the content and on the order of the fields.
    const pageUrl = `https://www.evernote.com/notes/${hashOf(note)}`
    if (note.entryId) keepCopy(account, note, 'Evernote', pageUrl)
    return context.json({ pageUrl })
  })
  .post('/v3/instapaper/bookmark', async (context) => {
    const account = requireConsent(context, 'instapaper')
    const bookmark = await readRecord(context)
    const bookmarkUrl = `https://www.instapaper.com/read/${hashOf(bookmark)}`
    keepCopy(account, bookmark, 'Instapaper', bookmarkUrl)
    return context.json({ bookmarkUrl })
  })
  .post('/v3/sheets', async (context) => {
    signedIn(context)
    await readRecord(context)
    return context.json({})
  })
  .get('/v3/twitter/settings', (context) => context.json(signedIn(context).twitterSettings))
  .put('/v3/twitter/settings', async (context) => {
    const account = signedIn(context)
    account.twitterSettings = await readRecord(context)
    return context.json(account.twitterSettings)
  })
  .delete('/v3/twitter/settings', (context) => {
    signedIn(context).twitterSettings = {}
    return context.json({})
  })

/**
 * Read when a request comes in, long after the module has loaded, which is why it may stand below
 * the routes.
 */
const notebooks = [
  { guid: 'n-recipes', name: 'Recipes', type: 'personal' },
  { guid: 'n-sunday', name: 'For Sunday', type: 'personal' },
  { guid: 'n-harbour', name: 'Harbour project', type: 'business' },
  { guid: 'n-minutes', name: 'Minutes & decisions', type: 'business' },
]

function serviceIn(context: Context): IntegrationId | undefined {
  // The path of liveAuth has no service parameter, and it stands for oneNote.
  const name = context.req.param('service') ?? 'oneNote'
  return Object.hasOwn(IntegrationDisplayNames, name) ? (name as IntegrationId) : undefined
}

/** Some services are the whole team's, where there is one. */
function setConnected(world: World, account: Account, service: IntegrationId, isConnected: boolean) {
  // Connecting and disconnecting both clear the mark of expiry. Without this, requireConsent would
  // go on refusing a service that has just been connected again.
  account.expiredConsents.delete(service)
  const team = world.teams.get(account.teamId ?? '')
  // Without a team, a business service falls through to the account like any other.
  if (team && BusinessIntegrations.includes(service)) {
    // The flag's name is built from the id: oneNote would become "isOneNoteConnected" for a team.
    const name = service.charAt(0).toUpperCase() + service.slice(1)
    team.info = { ...team.info, [`is${name}Connected`]: isConnected }
  } else {
    // For an account the flag of oneNote is "windowsLiveConnected"; evernote simply becomes
    // "evernoteConnected", the name that requireConsent looks up.
    const name = service === 'oneNote' ? 'windowsLive' : service
    account.details = { ...account.details, [`${name}Connected`]: isConnected }
  }
}

/** The service no longer takes anything from us when its owner has never agreed, or too long ago. */
function requireConsent(context: Context<CloudEnv>, service: 'evernote' | 'instapaper'): Account {
  const account = signedIn(context)
  if (account.details[`${service}Connected`] && !account.expiredConsents.has(service)) return account
  throw new HTTPException(403, { message: `${IntegrationDisplayNames[service]} has to be connected again` })
}

function keepCopy(account: Account, { entryId }: Fields, service: string, address: string) {
  const id = String(entryId)
  // Copies at other services are kept: an article sent to Evernote and then to Instapaper has both
  // addresses. Sending it to the same service again replaces the address.
  account.copies.set(id, { ...account.copies.get(id), [service]: address })
}

function hashOf(fields: Fields): number {
  return hash(JSON.stringify(fields))
}
