import { EmptyStateWithActions } from '../../../ui/mobile/page/EmptyStateWithActions'

/** Only a link leads here. */
export function BlankPage() {
  return (
    <div className="MobileLandingPage Page--white">
      <EmptyStateWithActions header="Blank" />
    </div>
  )
}
