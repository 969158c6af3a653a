/*
 * Shows phone tabs and carousels below one another, with the chosen tab of each row held in state.
 * Both carousels get the same cards and differ only in how the width is set: by cards to a screen,
 * or in pixels.
 */
import { useState } from 'react'
import { MobileCarousel } from '../../../src/ui/mobile/tabs/MobileCarousel'
import { PhoneTabs } from '../../../src/ui/mobile/tabs/PhoneTabs'
import { Samples } from '../Samples'

/**
 * Each label is its own id, and the first states below name one of them.
 */
const few = ['Team', 'Me', 'Explore'].map((label) => ({ id: label, label }))
const many = ['Websites', 'Twitter', 'Reddit', 'Newsletters', 'Boards'].map((label) => ({ id: label, label }))
const places = ['Cities', 'Oceans', 'Gardens', 'Weather', 'Astronomy']

/**
 * The wrapper's negative side margins make the content 16 px wider on the left and on the right.
 */
export default function TabsAndCarousels() {
  const [tab, setTab] = useState('Me')
  const [kind, setKind] = useState('Websites')
  return (
    <div style={{ margin: '0 -16px' }}>
      <PhoneTabs items={few} active={tab} onChange={setTab} />
      <PhoneTabs items={many} active={kind} onChange={setKind} />
      <Samples label="" />
      <MobileCarousel displayItems={2.4} innerPadding={12}>
        {places.map((name) => (
          <Card key={name} name={name} />
        ))}
      </MobileCarousel>
      <MobileCarousel cardWidth={120}>
        {places.map((name) => (
          <Card key={name} name={name} />
        ))}
      </MobileCarousel>
    </div>
  )
}

/**
 * It fills the width that it is given, so the carousel's setting decides how wide a card is.
 */
function Card({ name }: { name: string }) {
  return (
    <button
      type="button"
      style={{
        width: '100%',
        height: 80,
        border: 0,
        borderRadius: 12,
        background: 'var(--background-medium)',
      }}
    >
      {name}
    </button>
  )
}
