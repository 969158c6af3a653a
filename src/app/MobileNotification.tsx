/**
 * Draws the text of one toast, with a modifier class if it has a type.
 */
interface Props {
  label: string
  type?: 'success' | 'danger'
}

export function MobileNotification({ label, type }: Props) {
  return (
    <div className={`MobileNotification${type ? ` MobileNotification--${type}` : ''}`}>
      <div className="MobileNotification__label">{label}</div>
    </div>
  )
}
