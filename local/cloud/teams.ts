import type { Context } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { Account, TeamRole } from './accounts.ts'
import { type CloudEnv, signedIn } from './caller.ts'
import type { World } from './world.ts'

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

export interface EntityList {
  id: string
  label: string
  type: string
  description: string
  entities: { id: string; label: string }[]
}

/** The caller's team. */
export function teamOf(context: Context<CloudEnv>): Team {
  const team = context.var.world.teams.get(signedIn(context).teamId ?? '')
  if (!team) throw new HTTPException(403, { message: 'not a member of a team' })
  return team
}

/** The caller's team, for what only its admins may do. */
export function administeredTeam(context: Context<CloudEnv>): Team {
  const team = teamOf(context)
  if (signedIn(context).role !== 'admin') throw new HTTPException(403, { message: 'only admins may do this' })
  return team
}

export function membersOf(world: World, team: Team): Account[] {
  return [...world.accounts.values()].filter(({ teamId }) => teamId === team.id)
}
