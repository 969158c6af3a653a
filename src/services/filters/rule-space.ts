import { classifyStreamId, getAllCategoryId, getEnterpriseAllCategoryId } from '../../model/stream/stream-id'

/** The owner of a set of rules: the user or the team. */
export interface RuleSpace {
  url: string
  isOpen: () => boolean
  /** Whether the stream stands for all folders in this space that the user sees. */
  isWhole: (streamId: string) => boolean
}

export const personalSpace: RuleSpace = {
  url: '!{cloud}/v3',
  isOpen: () => Boolean(corvane.getUserId()),
  isWhole: (streamId) => classifyStreamId(streamId).isAll,
}

export const teamSpace: RuleSpace = {
  url: '!{cloud}/v3/enterprise',
  isOpen: () => corvane.hasBusinessAccess(),
  isWhole: (streamId) => classifyStreamId(streamId).isGlobalEnterprise,
}

/**
 * Splits rules into those of the folder itself (`own`) and those that apply to all folders of its space (`global`). For
 * the stream of all folders, `own` contains the rules of each single folder.
 */
export function splitByFolder<Rule>(
  rules: readonly Rule[],
  streamId: string,
  listStreams: (rule: Rule) => readonly string[],
): { own: Rule[]; global: Rule[] } {
  const { isAll, isEnterprise, isGlobalEnterprise } = classifyStreamId(streamId)
  const allFolders = isEnterprise ? getEnterpriseAllCategoryId() : getAllCategoryId()
  const isGlobal = (rule: Rule) => listStreams(rule).some((id) => id === allFolders)
  const isOwn = (rule: Rule) =>
    isAll || isGlobalEnterprise ? !isGlobal(rule) : listStreams(rule).includes(streamId)
  return { own: rules.filter(isOwn), global: rules.filter(isGlobal) }
}
