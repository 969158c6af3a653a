import { randomBytes, randomUUID } from 'node:crypto'
import { type Context, Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { type Account, isAddress, type TeamRole } from '../accounts.ts'
import { type CloudEnv, readList, readRecord, signedIn } from '../caller.ts'
import { issueTokens } from '../tokens.ts'
import type { World } from '../world.ts'
import { deleteMarker } from './preferences.ts'

export interface Team {
  id: string
  label: string
  /** What `TeamInfo` holds, and whatever else was written to it. */
  info: Record<string, unknown>
  invitations: Invitation[]
  apiTokens: ApiToken[]
  slackChannels: { channelId: string; channelName: string }[]
  /** Things the team defined once, to use them in many rules. */
  entityLists: EntityList[]
}

export interface EntityList {
  id: string
  label: string
  type: string
  description: string
  entities: { id: string; label: string }[]
}

export interface Invitation {
  /** Also the key in the link that the invited person gets. */
  id: string
  email: string
  role: TeamRole
  status: 'pending' | 'accepted'
  created: number
}

export interface ApiToken {
  id: string
  name: string
  createdBy: string
  created: number
}

const roles: readonly unknown[] = ['admin', 'editor', 'viewer'] satisfies TeamRole[]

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
    const account = signedIn(context)
    if (account.teamId === undefined) found(context.var.world, account)
    const team = administeredTeam(context)
    if (context.req.header('Content-Type')?.startsWith('multipart/form-data')) {
      const { logo } = await context.req.parseBody()
      if (logo instanceof File) team.info.logo = await toDataAddress(logo)
    } else {
      change(team, await readRecord(context))
    }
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
    const rows = members.map((member) => [member.name, member.email, member.role].map(csvCell).join(','))
    return context.text(['name,email,role', ...rows].join('\n'))
  })
  .post('/v3/enterprise/user/:id', async (context) => {
    const member = memberOf(context, administeredTeam(context), context.req.param('id'))
    member.role = roleIn(await readRecord(context))
    return context.json({})
  })
  .delete('/v3/enterprise/user/:id', (context) => {
    const member = memberOf(context, administeredTeam(context), context.req.param('id'))
    member.teamId = undefined
    member.role = undefined
    return context.json({})
  })

  .get('/v3/enterprise/invites', (context) =>
    context.json(administeredTeam(context).invitations.filter(({ status }) => status === 'pending')),
  )
  /** Sends an invitation once more; nothing leaves this machine. */
  .post('/v3/enterprise/invites', async (context) => {
    const { email } = await readRecord(context)
    const invitation = administeredTeam(context).invitations.find((other) => other.email === email)
    if (!invitation) throw new HTTPException(404, { message: 'no invitation for this address' })
    invitation.created = Date.now()
    return context.json({})
  })
  .put('/v3/enterprise/invites', async (context) => {
    const changes = await readRecord(context)
    const invitation = administeredTeam(context).invitations.find(({ id }) => id === changes.id)
    if (!invitation) throw new HTTPException(404, { message: 'no such invitation' })
    invitation.role = roleIn(changes)
    return context.json({})
  })
  .delete('/v3/enterprise/invites/:id', (context) => {
    const team = administeredTeam(context)
    team.invitations = team.invitations.filter(({ id }) => id !== context.req.param('id'))
    return context.json({})
  })
  .post('/v3/enterprise/invites/.mput', async (context) => {
    const team = administeredTeam(context)
    const invited = (await readList(context)).map((given) => newInvitation(given as Partial<Invitation>))
    team.invitations.push(...invited)
    return context.json(invited)
  })
  .post('/v3/enterprise/invites/validation/.mput', async (context) => {
    const members = membersOf(context.var.world, administeredTeam(context)).map(({ email }) => email)
    const emails = (await readList(context)).map(String)
    return context.json(
      emails.map((email) => ({ email, valid: isAddress(email), alreadyMember: members.includes(email) })),
    )
  })

  /** Read before signing in, so its key is all it takes. */
  .get('/v3/enterprise/invite/:key', (context) => {
    const found = findInvitation(context.var.world, context.req.param('key'))
    if (!found) return context.json(null)
    const { status, email } = found.invitation
    return context.json({ status, email, enterpriseName: found.team.id })
  })
  .post('/v3/enterprise/join/:key', (context) => {
    const account = signedIn(context)
    joinTeam(context.var.world, account, context.req.param('key'))
    return context.json(issueTokens(context.var.world, account, context.var.token?.session))
  })

  .get('/v3/enterprise/tokens', (context) => context.json({ keys: administeredTeam(context).apiTokens }))
  .post('/v3/enterprise/tokens', async (context) => {
    const team = administeredTeam(context)
    const { name } = await readRecord(context)
    const token = {
      id: randomUUID(),
      name: String(name),
      createdBy: signedIn(context).id,
      created: Date.now(),
    }
    team.apiTokens.push(token)
    // The only time that the token itself is shown.
    return context.json({ ...token, token: randomBytes(24).toString('base64url') })
  })
  .delete('/v3/enterprise/tokens/:id', (context) => {
    const team = administeredTeam(context)
    team.apiTokens = team.apiTokens.filter(({ id }) => id !== context.req.param('id'))
    return context.json({})
  })

  .get('/v3/slack/channels', (context) => context.json(teamOf(context).slackChannels))
  .get('/v3/slack/channel/:id', (context) => {
    const channel = teamOf(context).slackChannels.find(
      ({ channelId }) => channelId === context.req.param('id'),
    )
    if (!channel) throw new HTTPException(404, { message: 'no such channel' })
    return context.json(channel)
  })
  .get('/v3/slack/users', (context) => {
    const team = teamOf(context)
    const members = team.info.isSlackConnected ? membersOf(context.var.world, team) : []
    return context.json(members.map(({ id, email }) => ({ id: `U-${id}`, name: email.split('@')[0] })))
  })

/** Takes an account into the team that invited it. */
export function joinTeam(world: World, account: Account, key: string) {
  const found = findInvitation(world, key)
  if (!found) throw new HTTPException(404, { message: 'no such invitation' })
  if (found.invitation.status === 'accepted')
    throw new HTTPException(409, { message: 'invitation already used' })
  if (account.teamId !== undefined) throw new HTTPException(409, { message: 'already in a team' })
  found.invitation.status = 'accepted'
  account.teamId = found.team.id
  account.role = found.invitation.role
}

export function findInvitation(world: World, key: string) {
  for (const team of world.teams.values()) {
    const invitation = team.invitations.find(({ id }) => id === key)
    if (invitation) return { team, invitation }
  }
}

/** The caller's team. */
export function teamOf(context: Context<CloudEnv>): Team {
  const team = context.var.world.teams.get(signedIn(context).teamId ?? '')
  if (!team) throw new HTTPException(403, { message: 'not a member of a team' })
  return team
}

function administeredTeam(context: Context<CloudEnv>): Team {
  const team = teamOf(context)
  if (signedIn(context).role !== 'admin') throw new HTTPException(403, { message: 'only admins may do this' })
  return team
}

function membersOf(world: World, team: Team): Account[] {
  return [...world.accounts.values()].filter(({ teamId }) => teamId === team.id)
}

function memberOf(context: Context<CloudEnv>, team: Team, id: string): Account {
  const member = membersOf(context.var.world, team).find((other) => other.id === id)
  if (!member) throw new HTTPException(404, { message: 'no such member' })
  return member
}

function describeTeam(team: Team) {
  return { ...team.info, id: team.id, label: team.label }
}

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

function change(team: Team, { label, advancedPrivacy, ...fields }: Record<string, unknown>) {
  if (typeof label === 'string') team.label = label
  const info = new Map(Object.entries(team.info))
  if (advancedPrivacy !== undefined) info.set('isAdvancedPrivacyEnabled', advancedPrivacy === true)
  for (const [name, value] of Object.entries(fields)) {
    const flag = vendorKeys.get(name)
    if (flag) info.set(flag, value !== deleteMarker)
    else if (value === deleteMarker) info.delete(name)
    else info.set(name, value)
  }
  team.info = Object.fromEntries(info)
}

function newInvitation({ email, role }: Partial<Invitation>): Invitation {
  if (!isAddress(email)) throw new HTTPException(400, { message: `not an e-mail address: ${email}` })
  return {
    id: randomUUID(),
    email,
    role: roleIn({ role: role ?? 'viewer' }),
    status: 'pending',
    created: Date.now(),
  }
}

function roleIn({ role }: Record<string, unknown>): TeamRole {
  if (roles.includes(role)) return role as TeamRole
  throw new HTTPException(400, { message: 'role must be admin, editor or viewer' })
}

function csvCell(value: unknown): string {
  return `"${String(value ?? '').replaceAll('"', '""')}"`
}

async function toDataAddress(file: File): Promise<string> {
  return `data:${file.type};base64,${Buffer.from(await file.arrayBuffer()).toString('base64')}`
}
