/*
 * Shows the button as tables and rows of samples. Two tables cross the importances with sizes and
 * with states, calling a render function for each cell, and the samples after them cover glyphs,
 * width, long names and the button row. Every list at the top is constant, and no sample keeps
 * state.
 */
import { Add, Expand, Folder, Icon, Options } from '../../../../src/ui/icons'
import { Button } from '../../../../src/ui/kit/base/Button'
import { ButtonRow } from '../../../../src/ui/kit/base/ButtonRow'
import { Posed } from '../../Posed'
import { Samples, SampleTable } from '../../Samples'
import { longArabicName, longName } from '../../texts'

/**
 * Crossed with the importances this gives 4 rows of 3 columns, 12 buttons.
 */
const sizes = ['small', 'medium', 'large', 'xlarge'] as const
const importances = ['primary', 'secondary', 'tertiary'] as const
/**
 * Mixes three kinds of thing: poses, props of the button and colours. The table below has to sort
 * them out for each cell.
 */
const states = ['hovered', 'focused', 'disabled', 'loading', 'accent', 'danger'] as const
/**
 * One element shared by the buttons of all sizes, each of which draws its own instance.
 */
const add = <Icon glyph={Add} />

/**
 * In the table of states the row name goes to Posed in every case, and the button turns it into
 * props where it has one. 'loading' sets loading alone, and 'danger' sets the colour and changes
 * the text to 'Delete'. 'hovered' and 'focused' leave disabled and loading false and the colour
 * undefined, so their look is up to Posed. A new state that is a prop or a colour needs its own
 * comparison there.
 */
export default function Buttons() {
  return (
    <>
      <Samples name="Button" note="by size and importance">
        <SampleTable rows={sizes} columns={importances}>
          {(size, importance) => (
            <Button size={size} importance={importance}>
              Follow
            </Button>
          )}
        </SampleTable>
      </Samples>
      <Samples name="Button" note="by state and colour">
        <SampleTable rows={states} columns={importances}>
          {(state, importance) => (
            <Posed as={state}>
              <Button
                importance={importance}
                disabled={state === 'disabled'}
                loading={state === 'loading'}
                color={state === 'accent' || state === 'danger' ? state : undefined}
              >
                {state === 'danger' ? 'Delete' : 'Follow'}
              </Button>
            </Posed>
          )}
        </SampleTable>
      </Samples>
      <Samples name="Button" note="with a glyph, with nothing else, with two">
        {sizes.map((size) => (
          <Button key={size} importance="secondary" size={size} iconStart={add}>
            Add
          </Button>
        ))}
        {sizes.map((size) => (
          <Button
            key={size}
            importance="secondary"
            size={size}
            iconStart={<Icon glyph={Options} />}
            aria-label="More options"
          />
        ))}
        <Button
          importance="secondary"
          iconStart={<Icon glyph={Folder} />}
          iconEnd={<Icon glyph={Expand} />}
          aria-label="Folders"
        />
      </Samples>
      <Samples name="Button" note="as wide as it can; with long names, cut and whole" layout="rows">
        <Button importance="secondary" fullWidth iconEnd={<Icon glyph={Expand} />}>
          Cities
        </Button>
        <Button importance="secondary" ellipsis>
          {longName}
        </Button>
        <Button importance="secondary" ellipsis>
          {longArabicName}
        </Button>
        <Button importance="secondary">{longName}</Button>
      </Samples>
      <Samples name="ButtonRow" note="the second rounded">
        <ButtonRow>
          <Button>Save</Button>
          <Button importance="secondary" rounded>
            Cancel
          </Button>
        </ButtonRow>
      </Samples>
    </>
  )
}
