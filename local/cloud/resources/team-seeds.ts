/*
 * Builds the teams that a world begins with, keyed by id: one with a pending and an accepted
 * invitation, an API token, Slack channels and an entity list, the other nearly empty. Times are
 * set back from the moment passed in, so the ages stay the same whenever the world is made. The
 * literals stand inside the function, so that each call returns objects of its own.
 */
import { Durations } from '../../../src/model/time/durations.ts'
import type { Team } from '../teams.ts'

const { day } = Durations

export function seedTeams(now: number): Map<string, Team> {
  // Keep this list inside the function: the team routes push tokens into apiTokens and replace
  // info, which would otherwise leak from one world into the next.
  const teams: Team[] = [
    {
      id: 'halyard',
      label: 'Halyard',
      info: {
        isSlackConnected: true,
        slackAuth: { integrationVersion: 2, updateAvailable: false },
        isAdvancedPrivacyEnabled: false,
        supportContact: { name: 'Robin Teasdale', email: 'robin@tandro.example' },
        credits: { total: 5000, used: 1240 },
      },
      invitations: [
        {
          id: 'welcome-aboard',
          email: 'tomas@quayside.example',
          role: 'editor',
          status: 'pending',
          created: now - 2 * day,
        },
        {
          id: 'already-aboard',
          email: 'jonas@halyard.example',
          role: 'viewer',
          status: 'accepted',
          created: now - 141 * day,
        },
      ],
      apiTokens: [{ id: 'reports', name: 'Weekly report', createdBy: 'mira', created: now - 60 * day }],
      slackChannels: [
        { channelId: 'C01', channelName: 'general' },
        { channelId: 'C02', channelName: 'harbour-project' },
        { channelId: 'C03', channelName: 'worth-reading' },
      ],
      entityLists: [
        {
          id: 'enterprise/halyard/entityList/partners',
          label: 'Partners',
          type: 'customTopic',
          description: 'Who we build the pier with',
          entities: [
            { id: 'nlp/f/entity/wd:9001', label: 'Orrin Transit Office' },
            { id: 'nlp/f/entity/wd:9002', label: 'Marram Institute' },
          ],
        },
      ],
    },
    {
      id: 'bastion',
      label: 'Bastion Watch',
      info: { isSlackConnected: false, isTwitterConnected: true, isAdvancedPrivacyEnabled: true },
      invitations: [
        {
          id: 'join-the-watch',
          email: 'mira@halyard.example',
          role: 'viewer',
          status: 'pending',
          created: now - day,
        },
      ],
      apiTokens: [],
      slackChannels: [],
      entityLists: [],
    },
  ]
  // Ids must differ, since a later team with the same id would replace the earlier one.
  return new Map(teams.map((team) => [team.id, team]))
}
