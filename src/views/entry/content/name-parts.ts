import { truncate } from '../../../model/text/shorten'

/** Lets the headings of an article begin below its title, without gaps, whatever level its publisher gave them. */
export function levelHeadings(root: ParentNode) {
  for (const heading of root.querySelectorAll(':is(h1, h2, h3, h4, h5, h6):empty')) heading.remove()
  const headings = [...root.querySelectorAll('h1, h2, h3, h4, h5, h6')].filter(
    (heading) => !heading.closest('.rarozare-header, [hidden]'),
  )
  const levels = [...new Set(headings.map(({ tagName }) => tagName))].sort()
  for (const heading of headings) {
    const level = Math.min(2 + levels.indexOf(heading.tagName), 6)
    if (heading.tagName !== `H${level}`) rename(heading, `h${level}`)
  }
  for (const heading of root.querySelectorAll('h2, h3, h4, h5')) heading.classList.add('ArticleBody__heading')
}

export function rename(element: Element, name: string) {
  const renamed = document.createElement(name)
  for (const { name, value } of element.attributes) renamed.setAttribute(name, value)
  renamed.append(...element.childNodes)
  element.replaceWith(renamed)
}

/** In letters. What is longer is no name, and thousands of pictures may stand in the same figure. */
const LONGEST_NAME = 300

/** Gives pictures and players names for screen readers. */
export function nameMedia(root: ParentNode) {
  // Those within others first.
  for (const figure of [...root.querySelectorAll('figure')].reverse()) {
    const name = truncate(figure.textContent.trim(), LONGEST_NAME)
    for (const image of figure.querySelectorAll('img')) image.alt ||= image.title || name
  }
  for (const image of root.querySelectorAll('img')) image.alt ||= image.title || 'Picture'
  for (const frame of root.querySelectorAll('iframe')) frame.title ||= 'Player'
}
