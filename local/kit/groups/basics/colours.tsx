/*
 * Draws a swatch for each colour variable, grouped by use, and prints the value the variable has
 * where the swatch stands. The names drive both: one fills the swatch through var(), and a ref
 * reads the computed value back.
 */
import { Samples } from '../../Samples'

/**
 * Names go without their leading dashes, which are added where they are used.
 */
const colours = {
  Grounds: ['background', 'background-light', 'background-medium', 'border-light', 'border-medium'],
  Text: ['text-bold', 'text-medium', 'text-light', 'text-disabled', 'text-article'],
  Accent: ['accent', 'accent-vivid', 'accent-background', 'accent-border', 'fill-accent'],
  Meaning: ['danger', 'danger-background', 'fill-danger', 'warning', 'warning-background', 'info', 'marker'],
}

export default function Colours() {
  return Object.entries(colours).map(([use, names]) => (
    <Samples key={use} name={use} layout="rows">
      <div className="Swatches">
        {names.map((name) => (
          <span key={name} className="Swatch">
            <span className="Swatch__colour" style={{ background: `var(--${name})` }} />
            {name}
            <br />
            <span ref={(element) => showValue(element, name)} />
          </span>
        ))}
      </div>
    </Samples>
  ))
}

/**
 * Runs as a ref because the value can be read only once the element is in the page. React passes
 * null when it detaches the element, hence the check.
 */
function showValue(element: HTMLElement | null, name: string) {
  if (element) element.textContent = getComputedStyle(element).getPropertyValue(`--${name}`)
}
