import type { Severity } from '../../../model/ai/layer'
import { severityCvssTexts, severityLabels, severityOrder } from '../../../model/ai/severity'
import type { PageProps } from '../../../navigation/page-manager'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PartRow } from './PartRow'

interface SelectSecuritySeverityProps {
  /** Called with null when the user leaves without a choice. In both cases it has to close the page. */
  onSeveritySelect?: (severity: Severity | null) => void
  /** Left out of the list. */
  selectedParts?: Severity[]
}

/**
 * Asks for the severity of the vulnerabilities that a rule looks for. Without `onSeveritySelect`, it only lists them.
 */
export function SelectSecuritySeverityPage({
  pageManager,
  onSeveritySelect,
  selectedParts = [],
}: PageProps & SelectSecuritySeverityProps) {
  const offered = severityOrder.filter((severity) => !selectedParts.includes(severity))
  return (
    <MobilePage
      isPadded={false}
      pageManager={pageManager}
      title="Select severity"
      onClose={onSeveritySelect && (async () => onSeveritySelect(null))}
    >
      {offered.map((severity) => (
        <PartRow
          key={severity}
          description={severityCvssTexts[severity]}
          part={severity}
          onClick={onSeveritySelect && (() => onSeveritySelect(severity))}
        >
          {severityLabels[severity]}
        </PartRow>
      ))}
      {offered.length === 0 && <MobilePageMessage>All severities are selected</MobilePageMessage>}
    </MobilePage>
  )
}
