/** For a press that has already done what it was for: what it hits gets neither its click nor the focus. */
export function endPress() {
  const end = new AbortController()
  const options = { capture: true, signal: end.signal }
  const swallow = (event: Event) => {
    event.preventDefault()
    event.stopPropagation()
    if (event.type === 'click') end.abort()
  }
  addEventListener('mousedown', swallow, options)
  addEventListener('click', swallow, options)
  // A finger that scrolls never clicks.
  for (const type of ['pointercancel', 'pointerdown', 'keydown']) {
    addEventListener(type, () => end.abort(), options)
  }
}
