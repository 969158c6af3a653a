/*
 * Shows what a page without content can display: an empty state with three kinds of action, a
 * message in a box of its own and a text to copy.
 */
import { MobileCopyField } from '../../../src/ui/mobile/MobileCopyField'
import { EmptyStateWithActions } from '../../../src/ui/mobile/page/EmptyStateWithActions'
import { MobilePageMessage } from '../../../src/ui/mobile/page/MobilePageMessage'
import { Samples } from '../Samples'

/**
 * The theme picks the picture: 'night' gives /images/illustrations/all-done-night.svg for both
 * illustration props, so the two can't disagree. With contain set to 'layout' the box of 120
 * pixels becomes the containing block for fixed and absolute content, which would otherwise be
 * placed against something further out.
 */
export default function PagesWithoutContent({ theme }: { theme: 'day' | 'night' }) {
  return (
    <>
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
      <Samples label="a message in the middle of the screen">
        <div style={{ width: '100%', height: 120, contain: 'layout' }}>
          <MobilePageMessage>No recent filtered articles</MobilePageMessage>
        </div>
      </Samples>
      <Samples label="a text to take along">
        <MobileCopyField value="newsletters.ada.fenwright@tandro.example" />
      </Samples>
    </>
  )
}
