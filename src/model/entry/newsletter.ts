import type { EntryJson } from './entry-json'
import type { SourceTraits } from './entry-metadata'

/** Publishers whose newsletters need no mending. */
const wellFormatted = ['morningbrew.com/', 'smartbrief.com/', 'endpts.com/', 'stratechery.com/']
/** Services whose newsletters have empty table rows. */
const withEmptyRows = ['substackcdn.com', 'click.convertkit-mail.com', 'click.convertkit-mail2.com']

/** The cloud marks newsletters, and title blocks of publishers, in the content itself. */
export function describeNewsletter({ content, fullContent }: EntryJson): SourceTraits {
  const html = content?.content ?? ''
  const includesOne = (addresses: string[]) => addresses.some((address) => html.includes(address))
  const isNewsletter = html.includes('rarozare--newsletter')
  return {
    isNewsletter,
    isWellFormattedNewsletter: isNewsletter && includesOne(wellFormatted),
    removeEmptyTrNodes: isNewsletter && includesOne(withEmptyRows),
    // The whole article, where the feed has only its beginning, is shown in its place.
    hasCustomHeader: hasElement((!isNewsletter && fullContent) || html, 'rarozare-header'),
  }
}

/** An article may also speak of the class. */
function hasElement(html: string, className: string): boolean {
  if (!html.includes(className)) return false
  const tags = html.match(new RegExp(`<[^<>]*[\\s"'=]${className}(?=[\\s"'>])`, 'g')) ?? []
  return tags.some((tag) => /\sclass\s*=[^=]*$/i.test(tag))
}
