/** What a team keeps in its profile and names in prompts and rules: pieces of written context, and lists. */
const textTypes = ['audience', 'companyInfo', 'text', 'tradecraft'] as const
const listTypes = ['companyList', 'customTopic'] as const

export type PromptPartType = (typeof textTypes | typeof listTypes)[number]

export function isPromptPartType(type: string | undefined): type is PromptPartType {
  return isTextPromptPartType(type) || listTypes.some((known) => known === type)
}

export function isTextPromptPartType(type: string | undefined): boolean {
  return textTypes.some((known) => known === type)
}
