/*
 * Turns the cloud's record of a threat into lists of industries, countries and vulnerabilities.
 * The output of readRelationships is the input of completeRelationships, which derives industries
 * and countries from the same targets and sends one more request for the details of the
 * vulnerabilities.
 */
import { postForList } from '../../../core/base/http'
import { readEntity } from '../../../model/ai/entity'
import { unknownIndustryTopicId } from '../../../model/ai/insight-card'
import {
  needed,
  readLabelled,
  readListOf,
  readNumber,
  readRecordOf,
  readText,
} from '../../../model/field-readers'

/** A company that a threat has hit. */
interface Target {
  articleCount?: number
  /** ISO 3166 code. */
  countryIso2?: string
  industries?: { id: string; label?: string }[]
}

interface Vulnerability {
  entity: { id: string }
}

interface RelationshipsJson {
  targets?: Target[]
  vulnerabilities?: Vulnerability[]
}

export const readRelationships = readRecordOf<RelationshipsJson>({
  targets: readListOf(
    readRecordOf<Target>({
      articleCount: readNumber,
      countryIso2: readText,
      industries: readListOf(readLabelled),
    }),
  ),
  vulnerabilities: readListOf(readRecordOf<Vulnerability>({ entity: needed(readLabelled) })),
})

interface TargetedIndustry {
  entity: { id: string; label?: string }
  articleCount: number
  companies: Omit<Target, 'industries'>[]
}

export interface ThreatRelationships {
  industries: TargetedIndustry[]
  /** Codes of countries. */
  targets: string[]
  vulnerabilities: Vulnerability[]
}

export async function completeRelationships({
  targets = [],
  vulnerabilities = [],
  ...rest
}: RelationshipsJson): Promise<ThreatRelationships> {
  // The rest comes first so that the computed lists win. Targets without a country code are
  // skipped, and a code shared by two targets appears twice.
  return {
    ...rest,
    industries: listIndustries(targets),
    targets: targets.flatMap(({ countryIso2 }) => countryIso2 || []),
    vulnerabilities: await completeVulnerabilities(vulnerabilities),
  }
}

/** In the order in which they are named; the unknown one is last. */
function listIndustries(targets: Target[]): TargetedIndustry[] {
  const found = new Map<string, TargetedIndustry>()
  for (const { industries = [], ...company } of targets) {
    for (const entity of industries) {
      const industry = found.get(entity.id) ?? { entity, articleCount: 0, companies: [] }
      // A company counts in full for each of its industries: one with 5 articles in A and B and
      // one with 3 in A give A 8 and B 5.
      industry.articleCount += company.articleCount ?? 0
      industry.companies.push(company)
      found.set(entity.id, industry)
    }
  }
  const unknown = found.get(unknownIndustryTopicId)
  const known = [...found.values()].filter((industry) => industry !== unknown)
  return unknown ? [...known, unknown] : known
}

async function completeVulnerabilities(vulnerabilities: Vulnerability[]): Promise<Vulnerability[]> {
  if (vulnerabilities.length === 0) return []
  const ids = vulnerabilities.map(({ entity }) => entity.id)
  const records = await postForList('!{cloud}/v3/vulns/.mget', readEntity, ids)
  // Keeps the order of the threat's own list. A vulnerability without a record keeps the entity it
  // came with.
  return vulnerabilities.map((vulnerability) => ({
    ...vulnerability,
    entity: records.find(({ id }) => id === vulnerability.entity.id) ?? vulnerability.entity,
  }))
}
