/** Motion then lasts a millisecond: not less, because something may wait for its end. */
export function prefersReducedMotion() {
  return matchMedia('(prefers-reduced-motion: reduce)').matches
}
