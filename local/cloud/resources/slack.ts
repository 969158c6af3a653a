import { Hono } from 'hono'
import { HTTPException } from 'hono/http-exception'
import type { CloudEnv } from '../caller.ts'
import { membersOf, teamOf } from '../teams.ts'

/** They are in the chat only. One is called like the beginning of the other. */
const guests = [
  { id: 'U-robin', name: 'robin' },
  { id: 'U-robin-teasdale', name: 'robin teasdale' },
]

/** The chat that a team may have connected. */
export const slack = new Hono<CloudEnv>()
  .get('/v3/slack/channels', (context) => context.json(teamOf(context).slackChannels))
  .get('/v3/slack/channel/:id', (context) => {
    const id = context.req.param('id')
    const channel = teamOf(context).slackChannels.find(({ channelId }) => channelId === id)
    if (!channel) throw new HTTPException(404, { message: 'no such channel' })
    return context.json(channel)
  })
  .get('/v3/slack/users', (context) => {
    const team = teamOf(context)
    const members = team.info.isSlackConnected ? membersOf(context.var.world, team) : []
    const users = members.map(({ id, email }) => ({ id: `U-${id}`, name: email.split('@')[0] }))
    return context.json(members.length > 0 ? [...users, ...guests] : users)
  })
