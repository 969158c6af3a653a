/*
 * Puts the header of the discover pages into the portal of the page: a back button, the tabs and a
 * search field. The page keeps the state of the field and passes it through, while the header
 * itself ties closing and scrolling to the page manager.
 */
import type { ComponentProps } from 'react'
import { Search } from '../../../ui/icons'
import { MobileInputHeader } from '../../../ui/mobile/header/MobileInputHeader'
import { NavigationButton } from '../../../ui/mobile/header/NavigationButton'
import { PageHeaderPortal } from '../../../ui/mobile/header/PageHeaderPortal'
import { type DiscoverTabProps, DiscoverTabs } from './discover-tab'

/**
 * What a page may decide about the field. All of it is optional, so a tab without a search can
 * leave it out. A prop that is not picked here is refused by the type check, even if
 * `MobileInputHeader` knows it.
 */
type FieldProps = Partial<
  Pick<
    ComponentProps<typeof MobileInputHeader>,
    | 'actionsRight'
    | 'isInputModeEnabled'
    | 'onBackClick'
    | 'onChange'
    | 'onInputFocus'
    | 'onSubmit'
    | 'placeholder'
    | 'ref'
    | 'title'
    | 'value'
  >
>

/** The tabs, and the search field of the open one if it has any. */
export function DiscoverHeader({
  activeTab,
  onTabChange,
  pageManager,
  ...field
}: FieldProps & Omit<DiscoverTabProps, 'initialSearch'>) {
  // `field` is spread first, so the props written after it win over one of the same name.
  return (
    <PageHeaderPortal pageManager={pageManager}>
      <MobileInputHeader
        {...field}
        actionsLeft={<NavigationButton pageManager={pageManager} onClick={() => pageManager.askClose()} />}
        activeTab={activeTab}
        autoCapitalize="off"
        autoCorrect="off"
        defaultIcon={Search}
        onScrollBackToTop={() => void pageManager.askAnimateToTop()}
        onTabChange={onTabChange}
        pageManager={pageManager}
        tabs={[...DiscoverTabs]}
      />
    </PageHeaderPortal>
  )
}
