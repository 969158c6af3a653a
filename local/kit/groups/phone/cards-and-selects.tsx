/*
 * Shows selects and cards in rows, with short names, long ones and an Arabic one. Nothing here
 * keeps state: the chosen values are fixed and a press has no effect, so the samples look the same
 * however often they are tapped.
 */
import { Board, Folder, Icon, Newsletter, Trending } from '../../../../src/ui/icons'
import { MobileTeamBoardCard } from '../../../../src/ui/mobile/cards/MobileTeamBoardCard'
import { MobileTeamCollectionCard } from '../../../../src/ui/mobile/cards/MobileTeamCollectionCard'
import { SimpleMobileCard } from '../../../../src/ui/mobile/cards/SimpleMobileCard'
import { MobileSelect } from '../../../../src/ui/mobile/form/MobileSelect'
import { Posed } from '../../Posed'
import { articlePicture } from '../../pictures'
import { Samples } from '../../Samples'
import { longName } from '../../texts'

/**
 * One handler for all samples that take an onClick, so that they can be pressed without anything
 * happening.
 */
const press = () => {}

/**
 * The third select is wrapped in Posed to show its focused look without real focus, and has
 * neither a value nor a placeholder. The first board carries a cover and a user, the second just
 * an id and a long label, which shows that the card copes without the optional fields. The
 * collection has an empty list of feeds.
 */
export default function CardsAndSelects() {
  return (
    <>
      <Samples name="MobileSelect" note="chosen, empty, focused, with a long name" layout="rows">
        <MobileSelect iconComponent={Folder} selectedValue="Cities" onClick={press} />
        <MobileSelect placeholder="Select a Folder" onClick={press} />
        <Posed as="focused">
          <MobileSelect onClick={press} />
        </Posed>
        <MobileSelect iconComponent={Board} selectedValue={longName} onClick={press} />
      </Samples>
      <Samples
        name="MobileTeamBoardCard, MobileTeamCollectionCard"
        note="with a cover, without"
        layout="rows"
      >
        <MobileTeamBoardCard
          board={{ id: 'board-1', label: 'Good ideas', cover: articlePicture, users: [{ userId: 'ada' }] }}
        />
        <MobileTeamBoardCard board={{ id: 'board-2', label: longName }} />
        <MobileTeamCollectionCard collection={{ id: 'folder-1', label: 'المدن', feeds: [] }} />
      </Samples>
      <Samples name="SimpleMobileCard" layout="rows">
        <SimpleMobileCard
          icon={<Icon glyph={Newsletter} color="secondary" />}
          label="Newsletters"
          onClick={press}
        />
        <SimpleMobileCard
          icon={<Icon glyph={Trending} color="secondary" />}
          label={longName}
          onClick={press}
        />
      </Samples>
    </>
  )
}
