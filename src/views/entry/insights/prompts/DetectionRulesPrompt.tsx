/*
 * Counts the detection rules by kind in one prompt. The same listRuleKinds also tells the caller
 * whether there is any kind to show.
 */
import pluralize from 'pluralize'
import type { IndicatorsOfCompromise } from '../../../../model/entry/entry-json'
import { StrongText } from '../../../../ui/kit/base/Text'
import { CommaDelimited } from '../../../../ui/kit/display/CommaDelimited'
import { StackablePrompt } from '../../../../ui/kit/display/StackablePrompt'

/**
 * The keys are the names of fields in the indicators, and their order is the order on the page.
 */
const DetectionRuleLabels = {
  yaraRules: 'YARA',
  sigmaRules: 'Sigma',
  snortRules: 'Snort',
  suricataRules: 'Suricata',
} as const

type RuleKind = keyof typeof DetectionRuleLabels

export function listRuleKinds(indicatorsOfCompromise: IndicatorsOfCompromise): RuleKind[] {
  const kinds = Object.keys(DetectionRuleLabels) as RuleKind[]
  // A kind is listed if its field is there, whatever its count.
  return kinds.filter((kind) => indicatorsOfCompromise[kind])
}

/** How many rules the article offers by which an attack is recognised. */
export function DetectionRulesPrompt({
  indicatorsOfCompromise,
}: {
  indicatorsOfCompromise: IndicatorsOfCompromise
}) {
  // With true, pluralize puts the number in front: 2 gives "2 YARA rules" and 1 gives "1 Snort
  // rule".
  return (
    <StackablePrompt>
      <CommaDelimited>
        {listRuleKinds(indicatorsOfCompromise).map((kind) => (
          <StrongText key={kind}>
            {pluralize(`${DetectionRuleLabels[kind]} rule`, indicatorsOfCompromise[kind]?.count ?? 0, true)}
          </StrongText>
        ))}
      </CommaDelimited>
    </StackablePrompt>
  )
}
