/*
 * Holds the severities of vulnerabilities with their order, labels, CVSS ranges and explanations,
 * and recognises a severity in a text. The order is also the list that isSeverity checks against,
 * so a value missing there is treated as an ordinary keyword elsewhere. The Record types require
 * an entry for each severity.
 */
import { ProductWebOrigin } from '../stream/stream-id'
import { capitalize } from '../text/letter-case'
import type { LayerPart, Severity } from './layer'

/** From least to most severe. */
export const severityOrder: readonly Severity[] = ['LOW', 'MEDIUM', 'HIGH']

/**
 * HIGH reads "Critical", so the key and the label differ by more than letter case. getPartLabel
 * looks up these keys when a part is a bare string.
 */
export const severityLabels: Readonly<Record<Severity, string>> = {
  LOW: 'Low',
  MEDIUM: 'Medium',
  HIGH: 'Critical',
}

export const severityCvssTexts: Readonly<Record<Severity, string>> = {
  LOW: 'CVSS < 5',
  MEDIUM: 'CVSS between 5 and 8',
  HIGH: 'CVSS > 8 or exploit',
}

/** What the AI looks for at each severity, and the page that tells more. */
export const severityModelExplanations: Readonly<
  Record<Severity, Pick<LayerPart, 'ixoBehaviorExplanation' | 'url'>>
> = {
  LOW: {
    ixoBehaviorExplanation:
      'Tandro AI understands how to recognize articles about low vulnerabilities. It will look for vulnerabilities with a CVSS below 5.',
  },
  MEDIUM: {
    ixoBehaviorExplanation:
      'Tandro AI understands how to recognize articles about medium vulnerabilities. It will look for vulnerabilities with a CVSS between 5 and 8.',
    url: `${ProductWebOrigin}/ai/models/medium-vulnerabilities`,
  },
  HIGH: {
    ixoBehaviorExplanation:
      'Tandro AI understands how to recognize articles about critical vulnerabilities. It will look for vulnerabilities with a CVSS above 8 or a CVSS score above 5 that includes a known exploit.',
    url: `${ProductWebOrigin}/ai/models/high-vulnerabilities`,
  },
}

/**
 * The comparison is exact: "HIGH" is a severity, "high" and undefined are not. With some, a value
 * of unknown type can be compared, which includes would not accept on this list.
 */
export function isSeverity(text: unknown): text is Severity {
  return severityOrder.some((severity) => severity === text)
}

/** "Critical" as a condition: "Critical Vulnerability". */
export function formatSeverityLabel(label: string): string {
  // Expects the label and not the key: "Critical" gives "Critical Vulnerability", but "HIGH" would
  // give "High Vulnerability".
  return `${capitalize(label.toLowerCase())} Vulnerability`
}
