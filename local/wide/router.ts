/*
 * Splits the navigation of `webRouter` between the phone and the address. A path opens as a new
 * page on the phone. A change of the search parameters goes to the phone if the side panel in it
 * has a page there, and becomes a new history entry otherwise. That entry is announced by a
 * popstate event, on which `useSidePeek` renders again.
 */
import { useSyncExternalStore } from 'react'
import { openForm } from '../../src/ai/mute-filters/rule-actions'
import { pageRoute } from '../../src/model/address/page-route'
import { parseSidePeek, type SidePeek } from '../../src/model/address/side-peek'
import type { MuteFilter } from '../../src/model/library/mute-filter'
import { getReadLaterUrl } from '../../src/navigation/start-page'
import { getSidePeek, webRouter } from '../../src/services/queries/web-router'
import { searchArticles } from '../../src/views/entry/content/search-articles'

/** Keeps the open side panel in the address of this page. Links to pages that the phone app has open there. */
export function installRouter() {
  // A repeated parameter keeps its last value: "?s=a&s=b" becomes { s: 'b' }.
  webRouter.getSearch = () => Object.fromEntries(new URLSearchParams(location.search))
  webRouter.navigate = ({ to, params = {}, search }) => {
    if (to !== '.') return openOnPhone(to, params)
    const next = search?.(webRouter.getSearch()) ?? {}
    const sheet = typeof next.s === 'string' ? parseSidePeek(next.s) : undefined
    if (sheet && openSheetOnPhone(sheet)) return
    history.pushState(null, '', `?${new URLSearchParams(next as Record<string, string>)}`)
    // `pushState` fires no event of its own, so without this one `useSidePeek` would not notice
    // the new address.
    dispatchEvent(new PopStateEvent('popstate'))
  }
}

/** The side panel that is open. */
export function useSidePeek(): SidePeek | undefined {
  // The result is dropped, as the call serves to render again when the search part of the address
  // differs.
  useSyncExternalStore(observeAddress, () => location.search)
  return getSidePeek()
}

/**
 * Stays outside the hook to remain the same function, since React subscribes anew whenever it gets
 * another one.
 */
function observeAddress(listener: () => void) {
  addEventListener('popstate', listener)
  return () => removeEventListener('popstate', listener)
}

function openOnPhone(path: string, params: Record<string, string>) {
  // A bare "$" has an empty name and takes `_splat`. With { id: 'a/b' }, "/x/$id" becomes
  // "x/a%2Fb".
  const fill = (_: string, name: string) => encodeURIComponent(params[name || '_splat'] ?? '')
  const route = path === '/saved' ? getReadLaterUrl() : path.slice(1).replace(/\$(\w*)/g, fill)
  openPage(route)
}

interface Term {
  id?: string
  label?: string
  text?: string
}

function openSheetOnPhone({ sidePeekId, sidePeekProps }: SidePeek): boolean {
  switch (sidePeekId) {
    case 'meme':
      openPage(pageRoute('meme', String(sidePeekProps.id)))
      return true
    case 'muteFilter': {
      const { initialFilter, initialPhrase } = sidePeekProps as {
        initialFilter?: Partial<MuteFilter>
        initialPhrase?: string
      }
      // `initialFilter` is spread last, so its own `term` wins over the phrase.
      openForm({ ...(initialPhrase && { term: { text: initialPhrase } }), ...initialFilter })
      return true
    }
    case 'powerSearch': {
      const { beyondSearchOptions } = sidePeekProps as {
        beyondSearchOptions?: { layers: { parts?: Term[] }[] }
      }
      const [term] = beyondSearchOptions?.layers[0]?.parts ?? []
      searchArticles(term?.label ?? term?.text)
      return true
    }
    default:
      // Makes `navigate` put the panel in the address instead.
      return false
  }
}

function openPage(route: string) {
  void corvane.service('tabsManager').askOpenNewPage(route)
}
