/*
 * Lays out mobile headers for the phone, for the tablet and with a text field. The buttons they
 * carry are built once at module level and reused, with handlers that do nothing or none at all,
 * so these headers stay as drawn. State exists only in InputHeader, whose field, tabs and back
 * button work.
 */
import { type ReactNode, useState } from 'react'
import { Icon, Language, MarkAllRead, Search } from '../../../src/ui/icons'
import { Button } from '../../../src/ui/kit/base/Button'
import { MobileHeader } from '../../../src/ui/mobile/header/MobileHeader'
import { MobileInputHeader } from '../../../src/ui/mobile/header/MobileInputHeader'
import { MoreOptionsButton } from '../../../src/ui/mobile/header/MoreOptionsButton'
import { NavigationButton } from '../../../src/ui/mobile/header/NavigationButton'
import { Samples } from '../Samples'
import { longName } from '../texts'

/**
 * Gives NavigationButton fixed answers: there is a parent page, its type is 'today', and a request
 * to close resolves at once without closing anything.
 */
const pageManager = {
  askClose: async () => {},
  getParentPageManager: () => ({ getPageType: () => 'today' }),
  hasParentPage: () => true,
}
/**
 * An element is only a description, so this one can stand in several headers, and React mounts a
 * separate button in each place.
 */
const back = <NavigationButton pageManager={pageManager} onClick={() => {}} />
const actions = (
  <>
    <Button
      className="MobileHeader__button-icon-only"
      importance="tertiary"
      title="Mark as read"
      iconStart={<Icon glyph={MarkAllRead} color="secondary" />}
    />
    <MoreOptionsButton onClick={() => {}} />
  </>
)
const language = (
  <Button
    className="MobileHeader__button-icon-only"
    importance="tertiary"
    title="Language"
    iconStart={<Icon glyph={Language} color="secondary" />}
  />
)

/**
 * The label doubles as the id, as in { id: 'Websites', label: 'Websites' }. The labels must
 * therefore differ, and the starting tab in InputHeader has to be spelled like one of them.
 */
const tabs = ['Websites', 'Twitter', 'Reddit', 'Newsletters', 'Boards'].map((label) => ({ id: label, label }))

export default function Headers() {
  return (
    <>
      <Samples label="phone">
        <Place>
          <MobileHeader title="Settings" />
          <MobileHeader title="Today" actionsLeft={back} actionsRight={actions} />
          <MobileHeader
            title="New Mute Filter"
            actionsLeft={<Button importance="tertiary">Cancel</Button>}
            actionsRight={
              <Button importance="tertiary" color="accent">
                Create
              </Button>
            }
          />
          <MobileHeader title={longName} actionsRight={actions} />
          <MobileHeader title="At the left" titleAlign="left" actionsRight={actions} />
        </Place>
      </Samples>
      <Samples label="tablet, and what takes its place while the page is scrolled">
        <section style={{ flex: '0 0 100%', minWidth: 0 }}>
          <MobileHeader
            displayMode="tablet"
            title="Today"
            actionsLeft={
              <NavigationButton displayMode="tablet" pageManager={pageManager} onClick={() => {}} />
            }
            actionsRight={actions}
          />
        </section>
        <Place>
          <MobileHeader
            displayMode="tablet"
            isSticky
            title="Today"
            actionsLeft={back}
            actionsRight={actions}
          />
        </Place>
      </Samples>
      <Samples label="with a field, which takes the whole header while in use">
        <Place>
          <InputHeader hasTabs />
          <InputHeader />
        </Place>
      </Samples>
    </>
  )
}

/**
 * Keeps the mode, the tab and the query apart: focusing the field turns input mode on, the back
 * button turns it off, and neither handler touches the typed text or the tab. Without `hasTabs`
 * the header gets an empty list, while the tab state still holds 'Websites'.
 */
function InputHeader({ hasTabs = false }) {
  const [isInputModeEnabled, setIsInputModeEnabled] = useState(false)
  const [tab, setTab] = useState('Websites')
  const [query, setQuery] = useState('')
  return (
    <div style={{ overflow: 'hidden' }}>
      <MobileInputHeader
        title="Follow sources"
        actionsRight={language}
        tabs={hasTabs ? tabs : []}
        activeTab={tab}
        onTabChange={setTab}
        defaultIcon={Search}
        placeholder="Type a name, topic, or paste a URL"
        value={query}
        onChange={setQuery}
        isInputModeEnabled={isInputModeEnabled}
        onInputFocus={() => setIsInputModeEnabled(true)}
        onBackClick={() => setIsInputModeEnabled(false)}
      />
    </div>
  )
}

/** From edge to edge, as above a page. */
function Place({ children }: { children: ReactNode }) {
  // The extra 32px equal the two negative margins of 16px. In a row 358px wide the section becomes
  // 390px, yet takes up 390 - 32 = 358px, so it reaches 16px past each side without overflowing
  // the row. A minWidth of 0 keeps a long title from widening it. Change the margin and the basis
  // together.
  return (
    <section style={{ flex: '0 0 calc(100% + 32px)', minWidth: 0, margin: '0 -16px' }}>{children}</section>
  )
}
