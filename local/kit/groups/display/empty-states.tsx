/*
 * Shows the message for an empty page with a picture, a badge, an animation and a picture that
 * does not load, and an Illustration alone. The theme passed in picks the drawings by name. The
 * logo animation is imported with ?url, which gives the address of the JSON file and not its
 * content, and that address is what LottieAnimation gets as path.
 */
import { Button } from '../../../../src/ui/kit/base/Button'
import { EmptyState } from '../../../../src/ui/kit/display/EmptyState'
import { Illustration } from '../../../../src/ui/kit/display/Illustration'
import { LottieAnimation } from '../../../../src/ui/kit/display/LottieAnimation'
import logoAnimation from '../../../../src/ui/kit/display/logo-animation.json?url'
import { missingPicture } from '../../pictures'
import { Samples } from '../../Samples'

/**
 * The theme becomes the end of the file name: "night" gives all-done-night.svg and
 * goodbye-night.svg. The paths are plain strings that no import checks, so each drawing needs a
 * file for both day and night. The buttons in actions have keys because they are passed as an
 * array.
 */
export default function EmptyStates({ theme }: { theme: 'day' | 'night' }) {
  return (
    <>
      <Samples name="EmptyState" layout="rows">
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
      </Samples>
      <Samples name="EmptyState" note="small, with a badge" layout="rows">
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
      </Samples>
      <Samples name="EmptyState, LottieAnimation" note="a tap stops the animation" layout="rows">
        <EmptyState
          size="small"
          animation={<LottieAnimation path={logoAnimation} />}
          header="No Read Later stories yet"
          description="The articles you want to read later will be here."
        />
      </Samples>
      <Samples name="EmptyState" note="its picture does not load" layout="rows">
        <EmptyState
          illustration={missingPicture}
          header="Something went wrong"
          description="The articles could not be loaded."
        />
      </Samples>
      <Samples name="Illustration" note="as wide as the text" layout="rows">
        <Illustration
          size="full"
          src={`/images/illustrations/goodbye-${theme}.svg`}
          alt="A cat at a window"
        />
      </Samples>
    </>
  )
}
