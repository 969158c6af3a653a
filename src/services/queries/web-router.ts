import { parseSidePeek, type SidePeek } from '../../model/address/side-peek'

type SearchParameters = Record<string, unknown>

/** Where a link of the website leads. */
interface WebTarget {
  /** The path of a page, as "/board/$tabId/$", or "." for the one that is open. */
  to: string
  /** What stands in the path for each "$name"; for a bare "$" it is "_splat". */
  params?: Record<string, string>
  search?: (current: SearchParameters) => SearchParameters
  state?: Record<string, unknown>
  ignoreBlocker?: boolean
}

interface WebRouter {
  /** The parameters of the address that is open. */
  getSearch(): SearchParameters
  navigate(target: WebTarget): void
}

/** Side panels belong to the website; here their links lead nowhere. A page that has some puts its own way in. */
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

/** With `ignoreBlocker` also when something there is not saved. */
export function closeSidePeek({ ignoreBlocker = false } = {}) {
  const search = ({ s, ...others }: SearchParameters) => others
  webRouter.navigate({ to: '.', search, ignoreBlocker })
}
