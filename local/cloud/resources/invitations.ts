/*
 * Handles invitations to a team from both sides. An administrator lists, creates, changes and
 * withdraws them, while the person invited looks one up by its key and joins with it. Invitations
 * are stored in the list of their team, so finding one by key means going through the teams.
 * Joining marks the invitation as accepted, moves the account into the team and answers with new
 * tokens.
 */
import { randomUUID } from 'node:crypto'
import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import { type Account, isAddress, roleIn } from '../accounts.ts'
import { type Fields, readList, readRecord, readRecords } from '../body.ts'
import { type CloudEnv, signedIn } from '../caller.ts'
import { administeredTeam, type Invitation, membersOf } from '../teams.ts'
import { issueTokens } from '../tokens.ts'
import type { World } from '../world.ts'

/** How people come into a team. No invitation ever leaves this machine: its id is the key to join with. */
export const invitations = new Hono<CloudEnv>()
  .get('/v3/enterprise/invites', (context) =>
    context.json(administeredTeam(context).invitations.filter(({ status }) => status === 'pending')),
  )
  /** Sends one once more. */
  .post('/v3/enterprise/invites', async (context) => {
    const { email } = await readRecord(context)
    const invitation = administeredTeam(context).invitations.find((other) => other.email === email)
    if (!invitation) throw new HTTPException(404, { message: 'no invitation for this address' })
    // Just the date is renewed. The id stays the same, so a key that was handed out before still
    // works.
    invitation.created = Date.now()
    return context.json({})
  })
  .put('/v3/enterprise/invites', async (context) => {
    const changes = await readRecord(context)
    const invitation = administeredTeam(context).invitations.find(({ id }) => id === changes.id)
    if (!invitation) throw new HTTPException(404, { message: 'no such invitation' })
    // The role is the one thing that can be changed; other fields of the request are ignored.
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
    // All invitations are built before the first is stored, so a single bad address refuses the
    // whole request and leaves the team as it was.
    const invited = (await readRecords(context)).map(newInvitation)
    team.invitations.push(...invited)
    return context.json(invited)
  })
  .post('/v3/enterprise/invites/validation/.mput', async (context) => {
    const members = membersOf(context.var.world, administeredTeam(context)).map(({ email }) => email)
    const emails = (await readList(context)).map(String)
    // This merely reports and stores nothing. Addresses are compared exactly, so one that differs
    // from a member's in upper and lower case isn't recognised as a member's.
    return context.json(
      emails.map((email) => ({ email, valid: isAddress(email), alreadyMember: members.includes(email) })),
    )
  })

  /** Read before signing in. */
  .get('/v3/enterprise/invite/:key', (context) => {
    const found = findInvitation(context.var.world, context.req.param('key'))
    // An unknown key is answered with `null` instead of an error. A used one is still found, and
    // its status tells the page so.
    if (!found) return context.json(null)
    const { status, email } = found.invitation
    return context.json({ status, email, enterpriseName: found.team.id })
  })
  .post('/v3/enterprise/join/:key', (context) => {
    const account = signedIn(context)
    joinTeam(context.var.world, account, context.req.param('key'))
    // Issued after joining, when the account already has its new team and role. The session of the
    // current token is passed along.
    return context.json(issueTokens(context.var.world, account, context.var.token?.session))
  })

/**
 * All checks come before the first change, so a refused attempt leaves account and invitation
 * untouched. An invitation works once, and an account that is in a team already can't join
 * another. The role comes from the invitation, not from the person joining.
 */
export function joinTeam(world: World, account: Account, key: string) {
  const found = findInvitation(world, key)
  if (!found) throw new HTTPException(404, { message: 'no such invitation' })
  if (found.invitation.status === 'accepted') {
    throw new HTTPException(409, { message: 'invitation already used' })
  }
  if (account.teamId !== undefined) throw new HTTPException(409, { message: 'already in a team' })
  found.invitation.status = 'accepted'
  account.teamId = found.team.id
  account.role = found.invitation.role
}

/**
 * Hands out the stored objects themselves, which is how `joinTeam` can mark the invitation as
 * accepted. Nothing is returned if no team has the key.
 */
export function findInvitation(world: World, key: string) {
  for (const team of world.teams.values()) {
    const invitation = team.invitations.find(({ id }) => id === key)
    if (invitation) return { team, invitation }
  }
}

/**
 * Without a role in the request the person is invited as a viewer. The random id serves as the key
 * for joining.
 */
function newInvitation({ email, role = 'viewer' }: Fields): Invitation {
  if (!isAddress(email)) throw new HTTPException(400, { message: `not an e-mail address: ${email}` })
  return { id: randomUUID(), email, role: roleIn({ role }), status: 'pending', created: Date.now() }
}
