/*
 * Answers requests about the caller's team: its settings, members and API tokens. Reading the team
 * and its members goes through teamOf, while changes and everything about tokens go through
 * administeredTeam. Teams live in the world's map, but membership is stored on the accounts as
 * teamId and role, so adding or removing a member touches an account and not the team. Handlers
 * change these shared objects in place.
 */
import { randomBytes, randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { type Account, roleIn } from '../accounts.ts'
import { type Fields, readRecord } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { administeredTeam, membersOf, type Team, teamOf } from '../teams.ts'
import type { World } from '../world.ts'
import { deleteMarker } from './preferences.ts'

/** Only the flag of an outside service is kept, never its key. */
const vendorKeys = new Map([
  ['virusTotalApiKey', 'isVirusTotalConnected'],
  ['greyNoiseApiKey', 'isGreyNoiseConnected'],
  ['embaseToken', 'isEmbaseConnected'],
])

export const team = new Hono<CloudEnv>()
  .get('/v3/enterprise', (context) => context.json(describeTeam(teamOf(context))))
  /** Changes the team, or founds one for someone without. */
  .post('/v3/enterprise', async (context) => {
    const isForm = context.req.header('Content-Type')?.startsWith('multipart/form-data')
    // The body is read before a team is founded, so a form without a logo fails with 400 and
    // leaves no new team behind.
    const fields = isForm ? await readLogo(context) : await readRecord(context)
    const account = signedIn(context)
    // Must come before administeredTeam, which needs the team and the admin role that found gives
    // to the account.
    if (account.teamId === undefined) found(context.var.world, account)
    const team = administeredTeam(context)
    change(team, fields)
    return context.json(describeTeam(team))
  })

  .get('/v3/enterprise/users', (context) => {
    const members = membersOf(context.var.world, teamOf(context)).map((member) => ({
      userId: member.id,
      name: member.details.fullName,
      email: member.email,
      picture: member.details.picture,
      role: member.role,
    }))
    if (context.req.query('output') !== 'csv') return context.json(members)
    // Each cell is quoted, so commas and line breaks within a name do not split the row.
    const rows = members.map((member) => [member.name, member.email, member.role].map(csvCell).join(','))
    return context.text(['name,email,role', ...rows].join('\n'))
  })
  .post('/v3/enterprise/user/:id', async (context) => {
    const member = memberOf(context, context.req.param('id'))
    member.role = roleIn(await readRecord(context))
    return context.json({})
  })
  .delete('/v3/enterprise/user/:id', (context) => {
    const member = memberOf(context, context.req.param('id'))
    // Team and role are cleared together, because a role means something only within a team. The
    // account itself stays.
    member.teamId = undefined
    member.role = undefined
    return context.json({})
  })

  .get('/v3/enterprise/tokens', (context) => context.json({ keys: administeredTeam(context).apiTokens }))
  .post('/v3/enterprise/tokens', async (context) => {
    // This is the team's own array, so the push below changes the team.
    const { apiTokens } = administeredTeam(context)
    const { name } = await readRecord(context)
    const record = {
      id: randomUUID(),
      name: String(name),
      createdBy: signedIn(context).id,
      created: Date.now(),
    }
    apiTokens.push(record)
    // The only time that the token itself is shown.
    return context.json({ ...record, token: randomBytes(24).toString('base64url') })
  })
  .delete('/v3/enterprise/tokens/:id', (context) => {
    const team = administeredTeam(context)
    // An id that is not in the list changes nothing and still gets the empty answer.
    team.apiTokens = team.apiTokens.filter(({ id }) => id !== context.req.param('id'))
    return context.json({})
  })

function describeTeam({ id, label, info }: Team) {
  // The team's own id and label come last, so entries of the same name in info cannot hide them.
  return { ...info, id, label }
}

/**
 * Both sides of the link are set here: the team enters the world's map, and the founder gets its
 * id and the admin role.
 */
function found(world: World, founder: Account) {
  const team: Team = {
    id: randomUUID(),
    label: 'New team',
    info: {},
    invitations: [],
    apiTokens: [],
    slackChannels: [],
    entityLists: [],
  }
  world.teams.set(team.id, team)
  founder.teamId = team.id
  founder.role = 'admin'
}

/**
 * Fields that are not handled by name end up in info under the name they came with. A label that
 * is not a string is ignored.
 */
function change(team: Team, { label, advancedPrivacy, ...fields }: Fields) {
  if (typeof label === 'string') team.label = label
  const info = new Map(Object.entries(team.info))
  // Only the boolean true switches this on; the text "true" switches it off. A request that leaves
  // the field out keeps the old value.
  if (advancedPrivacy !== undefined) info.set('isAdvancedPrivacyEnabled', advancedPrivacy === true)
  for (const [name, value] of Object.entries(fields)) {
    const flag = vendorKeys.get(name)
    // A greyNoiseApiKey of "abc" sets isGreyNoiseConnected to true and "abc" is dropped; the
    // delete marker sets the flag to false.
    if (flag) info.set(flag, value !== deleteMarker)
    else if (value === deleteMarker) info.delete(name)
    else info.set(name, value)
  }
  team.info = Object.fromEntries(info)
}

/** A member of the team that the caller administers. */
function memberOf(context: Context<CloudEnv>, id: string): Account {
  // The search covers this team only, so somebody in another team gets the same 404 as an id that
  // does not exist.
  const member = membersOf(context.var.world, administeredTeam(context)).find((other) => other.id === id)
  if (!member) throw new HTTPException(404, { message: 'no such member' })
  return member
}

function csvCell(value: unknown): string {
  // Null and undefined become an empty quoted cell. Quotes are doubled: 5" pipe is written as "5""
  // pipe".
  return `"${String(value ?? '').replaceAll('"', '""')}"`
}

async function readLogo(context: Context): Promise<Fields> {
  const { logo } = await context.req.parseBody()
  if (!(logo instanceof File)) throw new HTTPException(400, { message: 'expected a logo' })
  const data = Buffer.from(await logo.arrayBuffer()).toString('base64')
  return { logo: `data:${logo.type};base64,${data}` }
}
