import type { PageEntry } from '../navigation/tabs-manager'
import { PageContainer } from './PageContainer'

interface Props {
  tabId: string
  pages: readonly PageEntry[]
  isActive: boolean
}

/** A tab's stack of pages. It stays mounted for the life of the root view; changing tabs only shows and hides it. */
export function TabContainer({ tabId, pages, isActive }: Props) {
  return (
    <div id={tabId} className="TabContainer" hidden={!isActive}>
      {pages.map((page, index) => (
        <PageContainer
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is known by its place in the stack
          key={index}
          tabId={tabId}
          index={index}
          isTop={index === pages.length - 1}
          page={page}
        />
      ))}
    </div>
  )
}
