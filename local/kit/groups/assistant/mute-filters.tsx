/*
 * Shows mute filter actions whose presses write their own name into one shared string. That string
 * is printed under the labelled sample and also decides whether its filter counts as paused.
 */
import { useState } from 'react'
import {
  LabelledMuteFilterActions,
  MuteFilterRowActions,
} from '../../../../src/ai/pages/mute-filters/MuteFilterRowActions'
import { Text } from '../../../../src/ui/kit/base/Text'
import { Samples } from '../../Samples'

export default function MuteFilters() {
  // Only 'Pause' means paused, so the sample starts that way, and any other press, even 'Refine',
  // takes it out of that state.
  const [chosen, setChosen] = useState('Pause')
  // Returns the handler instead of setting at once, so calling it while rendering changes no
  // state.
  const choose = (action: string) => () => setChosen(action)
  return (
    <>
      <Samples name="MuteFilterRowActions">
        <MuteFilterRowActions onOptionsClick={choose('Options')} onRefineClick={choose('Refine')} />
      </Samples>
      <Samples name="LabelledMuteFilterActions" note="pauses and resumes">
        <LabelledMuteFilterActions
          isPaused={chosen === 'Pause'}
          onPauseClick={choose('Pause')}
          onRefineClick={choose('Refine')}
          onRemoveClick={choose('Remove')}
          onResumeClick={choose('Resume')}
        />
        <Text>{chosen}</Text>
      </Samples>
    </>
  )
}
