/*
 * Shows a slider with named steps, one that runs from 0 to 100 without marks, and a range slider
 * filled and loading. The two StepSliders are controlled by state; the RangeSlider has a fixed
 * value of 3.
 */
import { useState } from 'react'
import { Field } from '../../../../src/ui/kit/form/Field'
import { RangeSlider } from '../../../../src/ui/kit/form/RangeSlider'
import { StepSlider } from '../../../../src/ui/kit/form/StepSlider'
import { Samples } from '../../Samples'

const textSizes = ['Small', 'Medium', 'Large', 'Huge']
/**
 * Six entries for the six positions from min 0 to max 5; counted from 0, position 3 holds 120.
 */
const articlesPerWeek = [-1, 4, 30, 120, 900, 4200]

export default function Sliders() {
  // Counts from 1 while textSizes counts from 0, hence the size - 1: 2 reads "Medium" and the max
  // of 4 reads "Huge".
  const [size, setSize] = useState(2)
  const [part, setPart] = useState(40)
  return (
    <>
      <Samples name="StepSlider" note="in a Field that reads its value aloud" layout="rows">
        <Field label="Text size" value={textSizes[size - 1]} forInputRange>
          <StepSlider max={4} value={size} onChange={setSize} />
        </Field>
      </Samples>
      <Samples name="StepSlider" note={`without marks, ${part} %`} layout="rows">
        <StepSlider aria-label="Part" min={0} max={100} value={part} onChange={setPart} showSteps={false} />
      </Samples>
      <Samples name="RangeSlider" note="and while it loads">
        <div className="RangeSliderSample">
          <RangeSlider
            aria-label="Level"
            min={0}
            max={5}
            value={3}
            rangeValues={articlesPerWeek}
            sliderHeight={60}
          />
        </div>
        <RangeSlider aria-label="Level" min={0} max={5} sliderHeight={60} isLoading />
      </Samples>
    </>
  )
}
