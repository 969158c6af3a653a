/*
 * Makes the spacing and corner variables visible, as bars of that width and boxes of that
 * rounding, and adds one floating box for the popover shadow.
 */
import { Samples } from '../../Samples'

/**
 * Each step has to exist as a --space- variable: 750 becomes var(--space-750). An undefined one
 * makes the width invalid, and the bar falls back to auto.
 */
const spaces = [100, 200, 300, 400, 500, 600, 700, 750, 800, 825, 900, 1000, 1100]
/**
 * These complete --corner- in the same way.
 */
const corners = ['small', 'medium', 'large', 'sheet', 'round']

export default function Measures() {
  return (
    <>
      <Samples name="Spaces" note="--space-100 to --space-1100">
        {spaces.map((step) => (
          <span key={step} className="Measure">
            <span className="Measure__space" style={{ width: `var(--space-${step})` }} />
            {step}
          </span>
        ))}
      </Samples>
      <Samples name="Corners" note="--corner-small to --corner-round">
        {corners.map((corner) => (
          <span key={corner} className="Measure">
            <span className="Measure__corner" style={{ borderRadius: `var(--corner-${corner})` }} />
            {corner}
          </span>
        ))}
      </Samples>
      <Samples name="What floats" note="lighter than the page by night, shadowed by day">
        <div className="floating Measure__floating">--shadow-popover</div>
      </Samples>
    </>
  )
}
