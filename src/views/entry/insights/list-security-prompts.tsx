/*
 * Builds the prompts on indicators, attack techniques, detection rules, hunting queries and
 * procedures, followed by those on mentioned topics. Each of the first five appears at most once,
 * and only if the entry has the data for it; the topics give one prompt each. The order here is
 * the order on the page.
 */
import type { ReactElement } from 'react'
import type { JSONEntry } from '../../../model/entry/entry'
import { getAnnotationMentions } from '../../../model/entry/entry-annotations'
import { DetectionRulesPrompt, listRuleKinds } from './prompts/DetectionRulesPrompt'
import { HuntingQueriesPrompt } from './prompts/HuntingQueriesPrompt'
import { IocPrompt } from './prompts/IocPrompt'
import { MentionPrompt } from './prompts/MentionPrompt'
import { ProceduresPrompt } from './prompts/ProceduresPrompt'
import { TtpPrompt } from './prompts/TtpPrompt'

/**
 * Added to the topics the reader looks for, so these are told to readers who never searched for
 * them.
 */
const ProofOfExploitTopicIds = ['nlp/f/topic/7002', 'nlp/f/topic/70200']

/** What the article tells somebody who defends a network. */
export function buildSecurityPrompts(entry: JSONEntry, showTranslation: boolean): ReactElement[] {
  const indicators = entry.getIndicatorsOfCompromise()
  const procedures = entry.getProcedures()
  // A condition that isn't met leaves undefined, null, false or 0 in this list. Indicators get
  // their prompt only if they can be exported; mentions alone are not enough.
  const prompts = [
    indicators?.exports?.length && (
      <IocPrompt key="ioc" mentions={indicators.mentions} mentionCounts={indicators.mentionCounts} />
    ),
    entry.getAttackNavigator() && <TtpPrompt key="ttp" entry={entry} />,
    indicators && listRuleKinds(indicators).length > 0 && (
      <DetectionRulesPrompt key="rules" indicatorsOfCompromise={indicators} />
    ),
    indicators?.huntingQueries?.length && (
      <HuntingQueriesPrompt key="huntingQueries" huntingQueries={indicators.huntingQueries} />
    ),
    procedures?.items.length && <ProceduresPrompt key="procedures" procedures={procedures} />,
  ]
  // The empty array drops the leftovers of unmet conditions. Kept, they would count as prompts,
  // and React would print a 0 as text.
  return [...prompts.flatMap((prompt) => prompt || []), ...buildTopicMentionPrompts(entry, showTranslation)]
}

/** Of topics that the reader looks for, and of exploits always. */
function buildTopicMentionPrompts(entry: JSONEntry, showTranslation: boolean): ReactElement[] {
  // A set, so that an id found in both lists does no harm.
  const wantedIds = new Set([...entry.getAllEntrySearchTermsPartIds(), ...ProofOfExploitTopicIds])
  // A topic must pass twice: its id must be wanted, and it must have mentions in this article. One
  // that is mentioned but not wanted is left out.
  return entry
    .listCommonTopics()
    .filter(({ id }) => wantedIds.has(id))
    .map((topic) => ({ topic, mentions: getAnnotationMentions(entry.jsonInfo, topic) }))
    .filter(({ mentions }) => mentions.length > 0)
    .map(({ mentions, topic: { id, label } }) => (
      <MentionPrompt
        key={`mention-${id}`}
        {...{ label, mentions, showTranslation }}
        entryId={entry.id}
        topicId={id}
      />
    ))
}
