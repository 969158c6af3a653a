/**
 * Draws the heading of a section, whose text becomes a button only when a click handler is given.
 */
interface LeftnavHeadingProps {
  children: string
  /** Opens the section's menu. */
  onClick?: () => void
}

export function LeftnavHeading({ children, onClick }: LeftnavHeadingProps) {
  return (
    <h2 className="MobileLeftnavList__heading">
      {onClick ? (
        <button type="button" onClick={onClick}>
          {children}
        </button>
      ) : (
        children
      )}
    </h2>
  )
}
