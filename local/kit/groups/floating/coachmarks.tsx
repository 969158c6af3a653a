/*
 * Shows the ways to point at something new: a pulsing dot, a tour behind a dot, a coachmark whose
 * turn is decided elsewhere, and a callout for a feature or an event. Each of the last three has
 * its own state, so they open and close independently. The tour stays mounted and is told whether
 * it is open, while the other two are mounted when wanted and removed afterwards.
 */
import { useState } from 'react'
import { Button } from '../../../../src/ui/kit/base/Button'
import { CoachmarkWithDot } from '../../../../src/ui/kit/overlay/CoachmarkWithDot'
import { NotificationDot } from '../../../../src/ui/kit/overlay/NotificationDot'
import { StarFeatureCallout } from '../../../../src/ui/kit/overlay/StarFeatureCallout'
import { ManagedCoachmark } from '../../../../src/ui/mobile/coachmark/ManagedCoachmark'
import { Samples } from '../../Samples'

const steps = ['Highlight what matters', 'Write a note', 'Share it with your team']

export default function Coachmarks({ theme }: { theme: 'day' | 'night' }) {
  // Counts from 1, as the tour displays it, so the title is read at `step - 1`. Next wraps round:
  // 1, 2, 3, then 3 % 3 + 1 is 1 again. Closing does not touch it, so the tour reopens at the step
  // where it was left.
  const [step, setStep] = useState(1)
  const [isOpen, setIsOpen] = useState(false)
  // Entering mounts the managed coachmark and leaving unmounts it, like going to and from a screen
  // that has one.
  const [isManaged, setIsManaged] = useState(false)
  // Undefined means no callout. The value is also its key, so going from 'post' to 'event' mounts
  // a fresh one instead of carrying over inner state.
  const [campaign, setCampaign] = useState<'post' | 'event'>()
  // Keeps the callout mounted for another 750 ms after a press, which leaves time for it to move
  // out; clearing the campaign at once would cut that short.
  const takeAway = () => setTimeout(() => setCampaign(undefined), 750)

  return (
    <>
      <Samples name="NotificationDot" note="small, large; with two kinds of pulse">
        <NotificationDot />
        <NotificationDot large />
        <NotificationDot large pulse="circle" />
        <NotificationDot large pulse="radar" />
      </Samples>
      <Samples name="CoachmarkWithDot" note="a tour of three steps, behind the dot">
        <div className="CoachmarkSample">
          Select some text
          <CoachmarkWithDot
            config={{
              title: steps[step - 1] ?? '',
              description: 'Select a sentence with your finger, then choose a colour.',
              corner: 'top-right',
              pulse: true,
              step,
              totalSteps: steps.length,
              tooltipSide: 'bottom',
            }}
            isOpen={isOpen}
            onOpenChange={setIsOpen}
            onDismiss={() => setIsOpen(false)}
            onNextClick={() => setStep((step % steps.length) + 1)}
            scrollTarget={document.getElementById('app')}
          />
        </div>
      </Samples>
      <Samples name="ManagedCoachmark" note="until it has been dismissed; the service gives each its turn">
        <div className="CoachmarkSample">
          <Button importance="secondary" onClick={() => setIsManaged(!isManaged)}>
            {isManaged ? 'Leave' : 'Enter'}
          </Button>
          {isManaged && <ManagedCoachmark id="change-layout-button" />}
        </div>
      </Samples>
      <Samples name="StarFeatureCallout">
        <Button importance="secondary" onClick={() => setCampaign('post')}>
          New feature
        </Button>
        <Button importance="secondary" onClick={() => setCampaign('event')}>
          Event
        </Button>
        {campaign && (
          <StarFeatureCallout
            key={campaign}
            starFeatureInfo={{
              type: campaign,
              header: 'Ixo now reads the long ones for you',
              description: 'A summary in three sentences, with the places where they come from.',
              illustrationUrl: `/images/illustrations/all-done-${theme}.svg`,
            }}
            onCtaClick={takeAway}
            onDismiss={takeAway}
          />
        )}
      </Samples>
    </>
  )
}
