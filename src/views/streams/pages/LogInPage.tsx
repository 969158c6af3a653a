/*
 * Frames a message as a whole page without a title; it needs just the page manager, so it can be
 * shown before anything is known of the stream.
 */
import type { ReactNode } from 'react'
import type { PageProps } from '../../../navigation/page-manager'
import { MobilePage } from '../../../ui/mobile/page/MobilePage'
import { MobilePageMessage } from '../../../ui/mobile/page/MobilePageMessage'

/** What only members of a team see. */
export function LogInPage({
  children,
  pageManager,
}: { children: ReactNode } & Pick<PageProps, 'pageManager'>) {
  return (
    <MobilePage pageManager={pageManager} title={undefined}>
      <MobilePageMessage>{children}</MobilePageMessage>
    </MobilePage>
  )
}
