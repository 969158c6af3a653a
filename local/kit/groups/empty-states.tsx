/*
 * Shows empty states in two sizes, with an illustration, an animation, or a picture address that
 * leads nowhere. The theme comes from the caller and picks the illustration files; nothing is
 * stored here. With `?url` the import yields the address of the animation file instead of its
 * parsed content, and that address is what the player gets as `path`.
 */
import { Button } from '../../../src/ui/kit/base/Button'
import { EmptyState } from '../../../src/ui/kit/display/EmptyState'
import { LottieAnimation } from '../../../src/ui/kit/display/LottieAnimation'
import logoAnimation from '../../../src/ui/kit/display/logo-animation.json?url'

export default function EmptyStates({ theme }: { theme: 'day' | 'night' }) {
  // The theme becomes part of the file name: 'night' asks for `all-done-night.svg`. Each
  // illustration used this way therefore needs a day and a night file. Actions are passed as
  // arrays, hence the keys.
  return (
    <>
      <EmptyState
        illustration={`/images/illustrations/all-done-${theme}.svg`}
        header="All done!"
        description="All articles have either been read by you or are more than 30 days old."
        actions={[
          <Button key="all" size="xlarge">
            View all articles
          </Button>,
        ]}
      />
      <EmptyState
        size="small"
        illustration={`/images/illustrations/goodbye-${theme}.svg`}
        header="Save to boards"
        badge="New"
        description="Organize your saved articles by project, topic, and more."
        actions={[
          <Button key="create" size="medium">
            Create a Board
          </Button>,
          <Button key="later" size="medium" importance="secondary">
            Not now
          </Button>,
        ]}
      />
      <EmptyState
        size="small"
        animation={<LottieAnimation path={logoAnimation} />}
        header="No Read Later stories yet"
        description="The articles you want to read later will be here."
      />
      <EmptyState
        illustration="/missing.png"
        header="Something went wrong"
        description="The picture did not load either"
      />
    </>
  )
}
