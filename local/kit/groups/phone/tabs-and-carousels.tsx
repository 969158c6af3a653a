/*
 * Shows the tabs and the carousel for phones, each in a named sample laid out as a screen. The
 * chosen tabs are held in state here, so a tap comes back through onChange and returns as the
 * active id.
 */
import { useState } from 'react'
import { MobileCarousel } from '../../../../src/ui/mobile/tabs/MobileCarousel'
import { PhoneTabs } from '../../../../src/ui/mobile/tabs/PhoneTabs'
import { Samples } from '../../Samples'

/**
 * The label doubles as the id, so the ids handed to useState below must be spelled exactly like a
 * label.
 */
const few = ['Team', 'Me', 'Explore'].map((label) => ({ id: label, label }))
const many = ['Websites', 'Twitter', 'Reddit', 'Newsletters', 'Boards'].map((label) => ({ id: label, label }))
const places = ['Cities', 'Oceans', 'Gardens', 'Weather', 'Astronomy']

export default function TabsAndCarousels() {
  // Two states, because the two rows of tabs have no id in common.
  const [tab, setTab] = useState('Me')
  const [kind, setKind] = useState('Websites')
  return (
    <>
      <Samples name="PhoneTabs" note="up to three; more of them scroll" layout="screen">
        <PhoneTabs items={few} active={tab} onChange={setTab} />
        <br />
        <PhoneTabs items={many} active={kind} onChange={setKind} />
      </Samples>
      <Samples name="MobileCarousel" note="2.4 to a screen; 120 px wide" layout="screen">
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
      </Samples>
    </>
  )
}

/**
 * It sets no width of its own; the carousel around it gets the measure, as displayItems or
 * cardWidth.
 */
function Card({ name }: { name: string }) {
  return (
    <button type="button" className="CarouselSample">
      {name}
    </button>
  )
}
