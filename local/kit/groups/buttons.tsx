/*
 * Shows the button in its sizes, importances, states and contents, and ends with a row of two.
 * Lists of sizes and importances are mapped into samples, so a value added to one of them appears
 * in every sample built from it.
 */
import { Add, Expand, Folder, Icon, Options } from '../../../src/ui/icons'
import { Button } from '../../../src/ui/kit/base/Button'
import { ButtonRow } from '../../../src/ui/kit/base/ButtonRow'
import { Samples } from '../Samples'
import { longArabicName, longName } from '../texts'

/**
 * 'as const' keeps the literal names; as plain strings they would no longer be checked as sizes.
 */
const sizes = ['small', 'medium', 'large', 'xlarge'] as const
/**
 * Mapped twice below. The first pass gives 3 samples of 4 sizes, 12 buttons, and the second gives
 * 3 samples of 4 states, 12 more.
 */
const importances = ['primary', 'secondary', 'tertiary'] as const

/**
 * Both passes over the importances use the same keys, which works because React compares keys only
 * within one array. Buttons with nothing but glyphs carry an aria-label, since they have no text
 * to be named by. The long name comes once with ellipsis and once without, so that the cut and the
 * whole form can be compared.
 */
export default function Buttons() {
  return (
    <>
      {importances.map((importance) => (
        <Samples key={importance} label={importance}>
          {sizes.map((size) => (
            <Button key={size} importance={importance} size={size}>
              Follow
            </Button>
          ))}
        </Samples>
      ))}
      <Samples label="glyph">
        {sizes.map((size) => (
          <Button key={size} importance="secondary" size={size} iconStart={<Icon glyph={Add} />}>
            Add
          </Button>
        ))}
      </Samples>
      <Samples label="glyph only">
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
      {importances.map((importance) => (
        <Samples key={importance} label={`${importance}: disabled, loading, accent, danger`}>
          <Button importance={importance} disabled>
            Follow
          </Button>
          <Button importance={importance} loading>
            Follow
          </Button>
          <Button importance={importance} color="accent">
            Accent
          </Button>
          <Button importance={importance} color="danger">
            Delete
          </Button>
        </Samples>
      ))}
      <Samples label="full width, with a long name">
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
      <ButtonRow>
        <Button>Save</Button>
        <Button importance="secondary" rounded>
          Cancel
        </Button>
      </ButtonRow>
    </>
  )
}
