import { useState } from 'react'
import type { GoogleNewsLanguage } from '../../../../src/model/library/google-news'
import { Button } from '../../../../src/ui/kit/base/Button'
import { Text } from '../../../../src/ui/kit/base/Text'
import { ConfirmationDrawer } from '../../../../src/ui/mobile/drawer/ConfirmationDrawer'
import { Drawer } from '../../../../src/ui/mobile/drawer/Drawer'
import { DrawerHeader } from '../../../../src/ui/mobile/drawer/DrawerHeader'
import { DrawerSub } from '../../../../src/ui/mobile/drawer/DrawerSub'
import { KeyboardShortcutsDrawer } from '../../../../src/ui/mobile/drawer/KeyboardShortcutsDrawer'
import { LanguageDrawer } from '../../../../src/ui/mobile/drawer/LanguageDrawer'
import { SelectDrawer } from '../../../../src/ui/mobile/drawer/SelectDrawer'
import { Samples } from '../../Samples'
import { longName } from '../../texts'
import { Rows } from './menu-items'

const startPages = [
  { label: 'Today', value: 'my' },
  { label: 'First Folder', value: 'label/global.must' },
  { label: 'All', value: 'latest' },
]

export default function Drawers() {
  const [shown, setShown] = useState<string>()
  const [startPage, setStartPage] = useState('my')
  const [language, setLanguage] = useState<GoogleNewsLanguage>('en')
  const close = () => setShown(undefined)
  const opener = (name: string) => (
    <Button importance="secondary" onClick={() => setShown(name)}>
      {name}
    </Button>
  )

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
