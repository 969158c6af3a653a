import type { Severity } from '../../../model/ai/layer'
import { severityCvssTexts, severityLabels, severityOrder } from '../../../model/ai/severity'
import type { PageProps } from '../../../navigation/page-manager'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'
import { PartRow } from './PartRow'

interface SelectSecuritySeverityProps {
  /** Given null by who leaves without a choice. Whoever has opened the page closes it then. */
  onSeveritySelect?: (severity: Severity | null) => void
  /** They are not offered again. */
  selectedParts?: Severity[]
}

/** Asks how bad the vulnerabilities are that a rule looks for. Where nobody asks, it only tells what there is. */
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
