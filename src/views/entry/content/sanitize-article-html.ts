import createSanitizer, { type Config, type UponSanitizeAttributeHookEvent } from 'dompurify'
import { holdsDrawing } from '../../../model/address/web-address'
import { deferFrame, isAllowedFrame } from './allowed-frames'
import { mayLoad } from './publisher-styles'
import { dropSpareTags } from './spare-tags'

/** Beside the sanitiser's own list of what is safe. The text of what is forbidden stays. */
const config = {
  ADD_TAGS: ['iframe'],
  ADD_ATTR: ['allowfullscreen', 'frameborder', 'aria-label'],
  ADD_URI_SAFE_ATTR: ['aria-label'],
  // References to other elements could reach those of the app.
  ALLOW_ARIA_ATTR: false,
  FORBID_TAGS: [
    'style',
    // One tap would send what was typed, or press a control of the app.
    ...['button', 'datalist', 'fieldset', 'form', 'input', 'label', 'legend', 'optgroup', 'option'],
    ...['output', 'select', 'textarea', 'area', 'map'],
    ...['dialog', 'main', 'marquee'],
    // Pictures within drawings would be loaded at once.
    ...['image', 'feimage'],
    // One that is large enough keeps a phone busy for minutes.
    'filter',
  ],
  FORBID_ATTR: [
    'autoplay',
    'background',
    'filter',
    'for',
    'inert',
    // A line of thousands of corners would draw one at each.
    'marker-mid',
    'popover',
    'srcset',
    'tabindex',
    'usemap',
  ],
  ADD_FORBID_CONTENTS: ['datalist', 'filter'],
  // Names of the app's own elements get a prefix, which `findNamed` knows.
  SANITIZE_NAMED_PROPS: true,
  RETURN_DOM_FRAGMENT: true,
} satisfies Config

/** Classes that mean something to the reading view. Any other could be one of the app's own. */
const knownClasses =
  /^(rarozare-.*|twitter-tweet|PinableImageContainer|InlineEntityWrapper|highlightedTerm|wp-caption|wp-caption-text|wp-smiley|latext)$/

const knownData = new Set(
  [
    'bluesky-uri',
    'entity-id',
    'original',
    'pre-sourced',
    'sourced',
    'src',
    'type',
    'video',
    'visibility',
  ].map((name) => `data-${name}`),
)

const pictureAddresses = ['src', 'data-original']

const sanitizer = createSanitizer(window)
// Otherwise the sanitiser would parse the configuration again for each article.
sanitizer.setConfig(config)

sanitizer.addHook('uponSanitizeElement', (node, { tagName }) => {
  if (!(node instanceof Element)) return
  if (tagName === 'iframe' && !isAllowedFrame(node)) node.remove()
  if (tagName === 'img' && pictureAddresses.some((name) => holdsDrawing(node.getAttribute(name) ?? ''))) {
    node.remove()
  }
})

sanitizer.addHook('uponSanitizeAttribute', (element, attribute) => {
  attribute.attrValue = cleanValue(element, attribute)
  if (!isKnown(element, attribute)) attribute.keepAttr = false
})

sanitizer.addHook('afterSanitizeAttributes', (element) => {
  if (element.tagName === 'IFRAME') deferFrame(element)
  if (element instanceof HTMLMediaElement) {
    // Those that would play by themselves have none.
    Object.assign(element, { controls: true, playsInline: true, preload: 'none' })
  }
})

function cleanValue(element: Element, { attrName, attrValue }: UponSanitizeAttributeHookEvent): string {
  if (attrName === 'class') {
    return attrValue
      .split(/\s+/)
      .filter((name) => knownClasses.test(name))
      .join(' ')
  }
  if (!(element instanceof SVGElement)) return attrValue
  // Parts of an SVG refer to each other by ids, which get a prefix. Links get theirs when they are followed.
  const reference = attrName.endsWith('href') && element.tagName !== 'a' ? /^#/ : /url\(["']?#/g
  return attrValue.replace(reference, '$&user-content-')
}

function isKnown(element: Element, { attrName, attrValue }: UponSanitizeAttributeHookEvent): boolean {
  if (attrName.startsWith('data-')) return knownData.has(attrName)
  if (attrName === 'class') return attrValue !== ''
  // By these, layout tables tell screen readers that they hold no data.
  if (attrName === 'role') return /^(presentation|none)$/.test(attrValue)
  // An SVG would load what it refers to at once.
  if (element instanceof SVGElement && mayLoad(attrValue)) return false
  if (isNestedEffect(element, attrName, attrValue)) return false
  // Some web views follow the links of formulas.
  if (attrName.endsWith('href')) return !element.namespaceURI?.endsWith('MathML')
  return true
}

/** Masks, patterns, clips and markers within each other take the browser ten times as long with each level. */
function isNestedEffect(element: Element, attrName: string, attrValue: string): boolean {
  if (!/url\(/i.test(attrValue)) return false
  const isMask = attrName === 'mask' || (attrName === 'style' && /mask/i.test(attrValue))
  return element.closest(`pattern, clipPath, marker${isMask ? ', mask' : ''}`) !== null
}

/** What may be shown of a publisher's HTML. Nothing of it is loaded before it stands in the page. */
export function sanitizeArticleHtml(html: string): DocumentFragment {
  return sanitizer.sanitize(dropSpareTags(html), config) ?? new DocumentFragment()
}

/** An element of the article by the name that its publisher gave it. */
export function findNamed(body: Element, name: string): Element | null {
  const prefixed = CSS.escape(`user-content-${name}`)
  return body.querySelector(`[id="${prefixed}"], [name="${prefixed}"]`)
}
