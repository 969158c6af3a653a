/*
 * Puts the two forms of a mute filter's actions one below the other as samples. The labelled form
 * is live: its toggle flips one boolean, which feeds both the buttons and the note beside the
 * sample's name.
 */
import { useState } from 'react'
import { MuteFilterLabelledActions } from '../../../../src/ai/pages/mute-filters/MuteFilterLabelledActions'
import { MuteFilterRowActions } from '../../../../src/ai/pages/mute-filters/MuteFilterRowActions'
import { Samples } from '../../Samples'

const press = () => {}

export default function MuteFilterActions() {
  // Starting with true makes the note read 'of a filter that mutes'; one toggle turns it into 'of
  // a paused one'.
  const [isActive, setIsActive] = useState(true)
  return (
    <>
      <Samples name="MuteFilterRowActions">
        <MuteFilterRowActions onOptionsClick={press} onRefineClick={press} />
      </Samples>
      <Samples
        name="MuteFilterLabelledActions"
        note={isActive ? 'of a filter that mutes' : 'of a paused one'}
      >
        <MuteFilterLabelledActions
          isActive={isActive}
          onRefineClick={press}
          onRemoveClick={press}
          onToggleClick={() => setIsActive(!isActive)}
        />
      </Samples>
    </>
  )
}
