/** The kinds of rows in the left navigation, for drag and drop. */
export const LeftnavSectionKeys = {
  bottomSection: 'BOTTOM_SECTION',
  brandMonitoring: 'BRAND_MONITORING_SAVED_DASHBOARDS',
  credentialLeaks: 'CREDENTIAL_LEAKS_SAVED_DASHBOARDS',
  customAgent: 'CUSTOM_AGENT_DASHBOARDS',
  cyberAttack: 'CYBER_ATTACKS_SAVED_DASHBOARDS',
  dashboards: 'DASHBOARDS',
  favorites: 'FAVORITES',
  feeds: 'FEEDS',
  priorities: 'PRIORITIES',
  teamBoards: 'TEAM_BOARDS',
  personalBoards: 'PERSONAL_BOARDS',
  teamCollections: 'TEAM_COLLECTIONS',
  personalCollections: 'PERSONAL_COLLECTIONS',
  sections: 'SECTIONS',
  topSection: 'TOP_SECTION',
  trends: 'TREND_DASHBOARDS',
  ttp: 'TTP_SAVED_SEARCHES',
  vulnerability: 'VULNERABILITY_SAVED_DASHBOARDS',
  startup: 'STARTUP_RADAR_DASHBOARDS',
} as const
export type LeftnavSectionKey = (typeof LeftnavSectionKeys)[keyof typeof LeftnavSectionKeys]

const keys = LeftnavSectionKeys
const fixedRows = [keys.topSection, keys.bottomSection]
const folders = [keys.personalCollections, keys.teamCollections]

/**
 * The kinds of rows on which a dragged one may be dropped. Kinds that are not listed can only be dropped on their own
 * kind.
 */
export const LeftnavDropCompatibility: Readonly<
  Partial<Record<LeftnavSectionKey, readonly LeftnavSectionKey[]>>
> = {
  [keys.topSection]: fixedRows,
  [keys.bottomSection]: fixedRows,
  [keys.feeds]: folders,
  [keys.personalCollections]: folders,
  [keys.teamCollections]: folders,
  [keys.personalBoards]: [keys.personalBoards, keys.teamBoards],
}

export function canLandOn(dragged: LeftnavSectionKey, target: LeftnavSectionKey): boolean {
  return (LeftnavDropCompatibility[dragged] ?? [dragged]).includes(target)
}
