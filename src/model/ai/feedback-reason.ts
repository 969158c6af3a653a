/** Why the user wants less of an article, as the cloud calls it. */
export const FeedbackReason = {
  board: 'badLikeBoard',
  businessEvent: 'badEvent',
  custom: 'user',
  duplicate: 'duplicate',
  entity: 'badEntity',
  other: 'user',
  severity: 'badSeverity',
  source: 'badSource',
  topic: 'badTopic',
  vulnerability: 'badVulnerability',
  trendingMalware: 'badTrendingMalware',
  trendingMitreAttack: 'badTrendingMitreAttack',
  trendingThreat: 'badTrendingThreat',
  trendingThreatActor: 'badTrendingThreatActor',
  trendingVulnerability: 'badTrendingVulnerability',
} as const
