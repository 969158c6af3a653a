import { parseSidePeek, type SidePeek } from '../../model/address/side-peek'

type SearchParameters = Record<string, unknown>

/** The target of a link on the website. */
interface WebTarget {
  /** The path of a page, such as "/board/$tabId/$", or "." for the current page. */
  to: string
  /** The value for each "$name" in the path. A bare "$" has the name "_splat". */
  params?: Record<string, string>
  search?: (current: SearchParameters) => SearchParameters
  state?: Record<string, unknown>
  ignoreBlocker?: boolean
}

interface WebRouter {
  /** The parameters of the current address. */
  getSearch(): SearchParameters
  navigate(target: WebTarget): void
}

/**
 * Only the website has side panels, so links to them do nothing in this app. A page with side panels replaces these
 * methods.
 */
export const webRouter: WebRouter = {
  getSearch: () => ({}),
  navigate() {
    throw new Error('Router not implemented.')
  },
}

/** The side panel that is open. */
export function getSidePeek(): SidePeek | undefined {
  const { s } = webRouter.getSearch()
  return typeof s === 'string' ? parseSidePeek(s) : undefined
}

/** With `ignoreBlocker`, it also closes a panel with unsaved changes. */
export function closeSidePeek({ ignoreBlocker = false } = {}) {
  const search = ({ s, ...others }: SearchParameters) => others
  webRouter.navigate({ to: '.', search, ignoreBlocker })
}
