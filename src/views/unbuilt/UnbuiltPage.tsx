/*
 * Shows a placeholder whose title is worked out from the type of the requested page.
 */
import { capitalize } from '../../model/text/letter-case'
import type { PageProps } from '../../navigation/page-manager'
import { MobilePage } from '../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../ui/mobile/page/MobilePageMessage'

/** Stands in for every page that is not written yet. */
export function UnbuiltPage({ pageInfo, pageManager }: PageProps) {
  // Each capital becomes a space and a small letter, so a type like savedSearch reads "saved
  // search" before capitalize gets it.
  const name = pageInfo.type.replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`)
  return (
    <MobilePage pageManager={pageManager} title={capitalize(name)}>
      <div className="OpenAnimationFull" data-key={pageInfo.key}>
        <MobilePageMessage>This page is not built yet.</MobilePageMessage>
      </div>
    </MobilePage>
  )
}
