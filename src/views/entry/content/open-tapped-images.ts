/** A finger that moves further, in px of both axes together, scrolls. */
const TAP_SLOP = 6

/** A tap on a picture shows it in the browser, where it can be enlarged. */
export function openTappedImages(body: HTMLElement): () => void {
  let start: { image: HTMLImageElement; x: number; y: number } | undefined

  const onTouchStart = ({ target, touches }: TouchEvent) => {
    const [finger, second] = touches
    const isTap = target instanceof HTMLImageElement && finger && !second
    start = isTap ? { image: target, x: finger.pageX, y: finger.pageY } : undefined
  }
  const onTouchMove = ({ touches }: TouchEvent) => {
    const [finger, second] = touches
    if (!start || !finger) return
    const distance = Math.abs(finger.pageX - start.x) + Math.abs(finger.pageY - start.y)
    if (second || distance > TAP_SLOP) start = undefined
  }
  /** Not `touchend`, because a tap that has only closed a popover fires no click. */
  const onClick = (event: MouseEvent) => {
    const image = start?.image
    start = undefined
    const address = image?.dataset.original || image?.dataset.src || image?.src
    if (!address || event.target !== image) return
    event.preventDefault()
    event.stopPropagation()
    void corvane.service('tabsManager').askOpenExternalUrl(address)
  }
  const onTouchCancel = () => {
    start = undefined
  }

  const life = new AbortController()
  const { signal } = life
  body.addEventListener('touchstart', onTouchStart, { signal, passive: true })
  body.addEventListener('touchmove', onTouchMove, { signal, passive: true })
  // Before a link around the picture is followed.
  body.addEventListener('click', onClick, { signal, capture: true })
  body.addEventListener('touchcancel', onTouchCancel, { signal })
  return () => life.abort()
}
