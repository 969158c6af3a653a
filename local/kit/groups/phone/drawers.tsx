/*
 * Shows drawers and a modal one at a time, each behind a button. A button made by opener stores
 * its own text in shown, the blocks at the end of the markup test shown for that text, and close
 * sets it back to undefined. A button's text and its test therefore have to change together, or
 * the button opens nothing. The chosen start page and language are kept beside shown, so they are
 * still there when their drawer is opened again.
 */
import { useState } from 'react'
import type { GoogleNewsLanguage } from '../../../../src/model/library/google-news'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Text } from '../../../../src/ui/kit/base/Text'
import { AnimateModal } from '../../../../src/ui/kit/overlay/AnimateModal'
import { ConfirmationDrawer } from '../../../../src/ui/mobile/drawer/ConfirmationDrawer'
import { DeleteTopicDrawer } from '../../../../src/ui/mobile/drawer/DeleteTopicDrawer'
import { Drawer } from '../../../../src/ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../src/ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../../src/ui/mobile/drawer/DrawerSub'
import { InlineVulnerabilityDrawer } from '../../../../src/ui/mobile/drawer/InlineVulnerabilityDrawer'
import { KeyboardShortcutsDrawer } from '../../../../src/ui/mobile/drawer/KeyboardShortcutsDrawer'
import { LanguageDrawer } from '../../../../src/ui/mobile/drawer/LanguageDrawer'
import { MuteOptionsDrawer } from '../../../../src/ui/mobile/drawer/MuteOptionsDrawer'
import { SelectDrawer } from '../../../../src/ui/mobile/drawer/SelectDrawer'
import { MobileModal } from '../../../../src/ui/mobile/modal/MobileModal'
import { Samples } from '../../Samples'
import { longName } from '../../texts'
import { Rows } from './menu-items'

/**
 * The value goes into the state and the label is what people read. The state starts with 'my', so
 * the drawer first opens with Today chosen.
 */
const startPages = [
  { label: 'Today', value: 'my' },
  { label: 'First Folder', value: 'label/global.must' },
  { label: 'All', value: 'latest' },
]

/**
 * One filter serves four drawers. Muted, Legacy and Deletion take it as it is, while Paused
 * spreads it into a copy with a long label and active: false, which leaves this object unchanged.
 * The time in created is read once, when the module loads, and not at each opening.
 */
const filter = {
  id: 'label%2Fcities text parking',
  label: 'parking',
  streamId: 'user/ada/category/cities',
  streamLabel: 'Cities',
  term: { text: 'parking' },
  active: true,
  created: Date.now(),
  createdBy: 'ada',
  numEntries: 12,
}
/**
 * Keyed by the id that stands in createdBy. The Muted sample passes it on, while Paused and Legacy
 * go without.
 */
const usernames = { ada: 'Ada Fenwright' }

/**
 * The keys are the texts of the buttons, the values the entity ids for the drawer. With undefined
 * in the type, any shown name may be looked up: 'Not rated' finds an id, 'Card' finds none and
 * leaves this drawer out.
 */
const vulnerabilities: Record<string, string | undefined> = {
  Vulnerability: 'vulnerability/m/entity/CVE-2025-904410',
  'Not rated': 'vulnerability/m/entity/CVE-2025-905500',
  Unknown: 'vulnerability/m/entity/CVE-2025-1',
}

/**
 * The two confirmation samples differ in the promise their onClick returns: after 1000 ms Question
 * resolves and Failing rejects, which leaves a second to watch the drawer wait before either
 * outcome.
 */
export default function Drawers() {
  // A single name instead of a flag for each drawer, so two can't be open at once. It starts as
  // undefined, with everything closed.
  const [shown, setShown] = useState<string>()
  const [startPage, setStartPage] = useState('my')
  const [language, setLanguage] = useState<GoogleNewsLanguage>('en')
  // Every drawer and the modal get this as their close handler. Clearing the name makes their
  // condition false, and React then removes them.
  const close = () => setShown(undefined)
  // The name is both the text of the button and the value to store: opener('Keys') sets shown to
  // 'Keys', and that mounts KeyboardShortcutsDrawer.
  const opener = (name: string) => (
    <Button importance="secondary" onClick={() => setShown(name)}>
      {name}
    </Button>
  )

  // AnimateModal is always rendered and just its child depends on shown, whereas the drawers come
  // and go as a whole. The lookup in vulnerabilities first checks shown itself, because undefined
  // can't serve as a key there.
  return (
    <>
      <Samples name="Drawer, DrawerHeader, DrawerSub">
        {opener('Actions')}
        {opener('Texts')}
      </Samples>
      <Samples name="ConfirmationDrawer" note="its action works or fails after a second">
        {opener('Question')}
        {opener('Failing')}
      </Samples>
      <Samples name="SelectDrawer, LanguageDrawer">
        {opener('Choice')}
        {opener('Languages')}
      </Samples>
      <Samples name="KeyboardShortcutsDrawer">{opener('Keys')}</Samples>
      <Samples name="MuteOptionsDrawer" note="of a mute filter, a paused one, an old search">
        {opener('Muted')}
        {opener('Paused')}
        {opener('Legacy')}
      </Samples>
      <Samples name="DeleteTopicDrawer">{opener('Deletion')}</Samples>
      <Samples name="MobileModal" note="belongs into an AnimateModal">
        {opener('Card')}
      </Samples>
      <Samples name="InlineVulnerabilityDrawer" note="known, not rated, unknown">
        {opener('Vulnerability')}
        {opener('Not rated')}
        {opener('Unknown')}
      </Samples>

      <AnimateModal>
        {shown === 'Card' && (
          <MobileModal aria-labelledby="card-title" onClose={close}>
            <Text id="card-title">{longName}</Text>
          </MobileModal>
        )}
      </AnimateModal>
      {shown === 'Actions' && (
        <Drawer aria-label="Article" onClose={close}>
          <Rows />
        </Drawer>
      )}
      {shown === 'Question' && (
        <ConfirmationDrawer
          title="Delete Good ideas?"
          description="The 12 articles in it stay where they are."
          actionLabel="Delete"
          onClick={() => new Promise((resolve) => setTimeout(resolve, 1000))}
          onCloseDrawer={close}
        />
      )}
      {shown === 'Failing' && (
        <ConfirmationDrawer
          title={`Delete ${longName}?`}
          body={<Text>It fails after a second, and the question stays.</Text>}
          actionLabel="Delete"
          onClick={() => new Promise((_, reject) => setTimeout(reject, 1000))}
          onCloseDrawer={close}
        />
      )}
      {shown === 'Choice' && (
        <SelectDrawer
          title="Start page"
          sub="Which page would you like Tandro to load when you start Tandro?"
          options={startPages}
          selectedValue={startPage}
          onChange={setStartPage}
          onCloseDrawer={close}
        />
      )}
      {shown === 'Languages' && (
        <LanguageDrawer selected={language} onChange={setLanguage} onCloseDrawer={close} />
      )}
      {shown === 'Keys' && <KeyboardShortcutsDrawer onClose={close} />}
      {shown === 'Muted' && <MuteOptionsDrawer filter={filter} usernames={usernames} onClose={close} />}
      {shown === 'Paused' && (
        <MuteOptionsDrawer filter={{ ...filter, label: longName, active: false }} onClose={close} />
      )}
      {shown === 'Legacy' && <MuteOptionsDrawer filter={filter} isLegacy onClose={close} />}
      {shown === 'Deletion' && (
        <DeleteTopicDrawer
          ixoTopicToDelete={filter}
          isFilter
          onCloseDeleteDrawer={close}
          onDeleteConfirmClick={() => {}}
        />
      )}
      {shown && vulnerabilities[shown] && (
        <InlineVulnerabilityDrawer entityId={vulnerabilities[shown]} onClose={close} />
      )}
      {shown === 'Texts' && (
        <Drawer onClose={close}>
          <DrawerHeader>Mark as read</DrawerHeader>
          <DrawerSub>Only what is older than one day.</DrawerSub>
          <DrawerSub muted>Boards keep what is saved.</DrawerSub>
          <DrawerSub muted small>
            12 articles
          </DrawerSub>
        </Drawer>
      )}
    </>
  )
}
