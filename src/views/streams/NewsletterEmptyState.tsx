/*
 * Tells the reader of a newsletter feed without articles which email address to subscribe with,
 * and offers it for copying. The address is worked out from the stream id and the configured
 * domain.
 */
import { settings } from '../../core/base/settings'
import { NewsletterFeedIdPrefix } from '../../model/stream/stream-id'
import { Text } from '../../ui/kit/base/Text'
import { LottieAnimation } from '../../ui/kit/display/LottieAnimation'
import { MobileCopyField } from '../../ui/mobile/MobileCopyField'
import { EmptyStateWithActions } from '../../ui/mobile/page/EmptyStateWithActions'
import newsletterAnimation from './newsletter-animation.json?url'

/** A newsletter comes only when somebody has subscribed to it. */
export function NewsletterEmptyState({ streamId }: { streamId: string }) {
  // Expects an id that starts with the prefix, since `slice` cuts by length without looking. The
  // prefix followed by `abc` gives `abc`, which becomes the part before the @.
  const name = streamId.slice(NewsletterFeedIdPrefix.length)
  const animation = <LottieAnimation path={newsletterAnimation} />
  return (
    <div className="Page Page--white-padded Page--centered">
      <EmptyStateWithActions
        header="Don't see any content yet?"
        animation={animation}
        animationDark={animation}
        description={
          <Text margin="both">
            Go to the newsletter website and subscribe using this Tandro email address.
          </Text>
        }
      />
      <MobileCopyField fixedWidth value={`${name}@${settings.newsletterDomain}`} />
    </div>
  )
}
