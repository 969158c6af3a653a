/*
 * Shows the phone components for a page without content, each under its own name: an empty state
 * with three actions, a message and a field with a text to copy.
 */
import { MobileCopyField } from '../../../../src/ui/mobile/MobileCopyField'
import { EmptyStateWithActions } from '../../../../src/ui/mobile/page/EmptyStateWithActions'
import { MobilePageMessage } from '../../../../src/ui/mobile/page/MobilePageMessage'
import { Samples } from '../../Samples'

/**
 * The theme goes into the file name, so 'day' gives /images/illustrations/all-done-day.svg. Both
 * illustration props get that path, which lets the theme passed in decide. The box around the
 * message is 120 pixels high, and contain: 'layout' keeps fixed or absolute content positioned
 * against it and not against the whole screen.
 */
export default function PagesWithoutContent({ theme }: { theme: 'day' | 'night' }) {
  return (
    <>
      <Samples name="EmptyStateWithActions" layout="rows">
        <EmptyStateWithActions
          header="You're all caught up"
          description="No articles newer than two days."
          illustration={`/images/illustrations/all-done-${theme}.svg`}
          illustrationDark={`/images/illustrations/all-done-${theme}.svg`}
          actions={[
            { label: 'Jump to All section', onClick: () => {} },
            { label: 'Settings', importance: 'secondary', to: '/settings' },
            { label: 'See tutorial', importance: 'tertiary', href: 'https://tandro.example/help' },
          ]}
        />
      </Samples>
      <Samples name="MobilePageMessage" note="in the middle of the screen" layout="rows">
        <div style={{ height: 120, contain: 'layout' }}>
          <MobilePageMessage>No recent filtered articles</MobilePageMessage>
        </div>
      </Samples>
      <Samples name="MobileCopyField" layout="rows">
        <MobileCopyField value="newsletters.ada.fenwright@tandro.example" />
      </Samples>
    </>
  )
}
