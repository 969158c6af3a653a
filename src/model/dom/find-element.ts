/** The first element of a class whose data attributes have the given values. */
export function findElementByData(
  root: Element | Document,
  { className, ...data }: { className: string; [attribute: `data-${string}`]: string },
): HTMLElement | undefined {
  const elements = root.getElementsByClassName(className) as HTMLCollectionOf<HTMLElement>
  return [...elements].find((element) =>
    Object.entries(data).every(([attribute, value]) => element.getAttribute(attribute) === value),
  )
}
