/** As a `ref`, for what takes the place of the control that was pressed: its focus went with it. */
export function takeFocus(element: HTMLElement | null) {
  element?.focus()
}
