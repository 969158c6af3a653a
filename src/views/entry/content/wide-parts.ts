const wide = '.ArticleBody__wide, .rarozare-table, pre'

/** Lets tables and code scroll by themselves where they are wider than the text: by keyboard, too. */
export function holdWideParts(article: ParentNode) {
  for (const table of article.querySelectorAll('table')) {
    if (table.parentElement?.closest('table, .rarozare-table')) continue
    const holder = document.createElement('div')
    holder.className = 'ArticleBody__wide'
    table.replaceWith(holder)
    holder.append(table)
  }
  for (const part of article.querySelectorAll<HTMLElement>(wide)) {
    Object.assign(part, { role: 'region', tabIndex: 0, ariaLabel: part.tagName === 'PRE' ? 'Code' : 'Table' })
  }
}

/** Whether a finger there moves a table or code sideways. It belongs to no gesture then. */
export function scrollsSideways(target: EventTarget | null): boolean {
  const part = target instanceof Element && target.closest(wide)
  return Boolean(part && part.scrollWidth > part.clientWidth)
}
