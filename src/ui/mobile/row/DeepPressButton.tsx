import './DeepPressButton.css'

interface DeepPressButtonProps {
  label: string
  onClick: () => void
}

/** Does what a long press on the row around it does, for those who can't press long. It shows while it has the focus. */
export function DeepPressButton({ label, onClick }: DeepPressButtonProps) {
  return (
    <button
      type="button"
      aria-label={label}
      className="DeepPressButton"
      onClick={(event) => {
        event.stopPropagation()
        onClick()
      }}
    />
  )
}
