/**
 * Draws one swatch for each colour variable in a flat list, with its name beside it.
 */
const colours = [
  'background',
  'background-light',
  'background-medium',
  'border-light',
  'border-medium',
  'text-light',
  'text-medium',
  'text-bold',
  'accent',
  'accent-vivid',
  'accent-background',
  'info',
  'danger',
  'danger-background',
  'warning',
  'warning-background',
  'marker',
]

/**
 * Each name becomes a variable, 'accent' giving var(--accent), so an undefined one leaves its
 * swatch without a colour.
 */
export default function Colours() {
  return (
    <div className="Samples">
      {colours.map((name) => (
        <span key={name} className="Swatch">
          <span className="Swatch__colour" style={{ background: `var(--${name})` }} />
          {name}
        </span>
      ))}
    </div>
  )
}
