/*
 * Shows the page headers for phone and tablet, and the header with a text field. The MobileHeader
 * samples are fixed and share the buttons built once at the top. InputHeader holds the state for
 * its header, so the sample with tabs and the one without can be typed into and switched
 * separately.
 */
import { useState } from 'react'
import { Icon, Language, MarkAllRead, Search } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { MobileHeader } from '../../../../src/ui/mobile/header/MobileHeader'
import { MobileInputHeader } from '../../../../src/ui/mobile/header/MobileInputHeader'
import { MoreOptionsButton } from '../../../../src/ui/mobile/header/MoreOptionsButton'
import { NavigationButton } from '../../../../src/ui/mobile/header/NavigationButton'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * Reports a parent page of type 'today' and an askClose that resolves at once, which gives the
 * navigation buttons a page to lead back to.
 */
const pageManager = {
  askClose: async () => {},
  getParentPageManager: () => ({ getPageType: () => 'today' }),
  hasParentPage: () => true,
}
/**
 * An element is just a description, so the same one can stand in several headers and React mounts
 * a separate button for each. The plain tablet header builds its own instead, because it needs
 * displayMode="tablet".
 */
const back = <NavigationButton pageManager={pageManager} onClick={() => {}} />
/**
 * Icon buttons have no text, so the title carries their meaning. The fragment lets two buttons
 * travel as one actionsRight prop.
 */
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
 * The label doubles as the id, so labels must stay unique, and the tab that InputHeader starts
 * with has to be one of them.
 */
const tabs = ['Websites', 'Twitter', 'Reddit', 'Newsletters', 'Boards'].map((label) => ({ id: label, label }))

/**
 * The long title stands beside actions to show how the header shares out its width. The last
 * tablet header adds isSticky, the look while the page is scrolled.
 */
export default function Headers() {
  return (
    <>
      <Samples name="MobileHeader" note="on a phone" layout="screen">
        <section>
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
        </section>
      </Samples>
      <Samples name="MobileHeader" note="on a tablet" layout="rows">
        <section>
          <MobileHeader
            displayMode="tablet"
            title="Today"
            actionsLeft={
              <NavigationButton displayMode="tablet" pageManager={pageManager} onClick={() => {}} />
            }
            actionsRight={actions}
          />
        </section>
      </Samples>
      <Samples name="MobileHeader" note="on a tablet while the page is scrolled" layout="screen">
        <section>
          <MobileHeader
            displayMode="tablet"
            isSticky
            title="Today"
            actionsLeft={back}
            actionsRight={actions}
          />
        </section>
      </Samples>
      <Samples
        name="MobileInputHeader"
        note="with tabs and without; the field takes the whole header while in use"
        layout="screen"
      >
        <section>
          <InputHeader hasTabs />
          <InputHeader />
        </section>
      </Samples>
    </>
  )
}

/**
 * Controls everything MobileInputHeader can change: the tab, the text and whether the field is in
 * use. Without hasTabs it passes an empty list and not undefined, while the active tab stays set.
 */
function InputHeader({ hasTabs = false }) {
  // Focusing the field turns this on and the back button turns it off. Going back changes nothing
  // else, so the typed text and the tab are kept.
  const [isInputModeEnabled, setIsInputModeEnabled] = useState(false)
  // Has to match an id in tabs, otherwise no tab would be the active one at the start.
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
