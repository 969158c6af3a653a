/** The first element of a class whose data attributes have the given values. */
export function findElementByData(
  root: Element | Document,
  { className, ...data }: { className: string; [attribute: `data-${string}`]: string },
): Element | undefined {
  return [...root.getElementsByClassName(className)].find((element) =>
    Object.entries(data).every(([attribute, value]) => element.getAttribute(attribute) === value),
  )
}
