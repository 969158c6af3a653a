/**
 * Adds or removes classes, skipping empty names, on which `classList` would throw.
 */
export function addClassNames(element: Element | null | undefined, ...names: string[]) {
  element?.classList.add(...names.filter(Boolean))
}

export function removeClassName(element: Element | null | undefined, name: string) {
  if (name) element?.classList.remove(name)
}
