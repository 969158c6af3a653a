/*
 * Renders one glyph in each listed colour and in its disabled, filled and tiny forms, then the
 * other glyphs of the icons module beside their export names, so that a glyph added to that module
 * appears here without an edit.
 */
import type { LucideIcon } from 'lucide-react'
import * as icons from '../../../src/ui/icons'
import { Icon, type IconColor } from '../../../src/ui/icons'
import { Samples } from '../Samples'

/**
 * Takes out the exports that are not glyphs, since whatever stays in `glyphs` is handed to Icon as
 * a glyph below. A new export of another kind has to be named here too.
 */
const { Icon: _icon, iconProps: _iconProps, Logo: _logo, ...glyphs } = icons

const colours: IconColor[] = [
  'primary',
  'secondary',
  'tertiary',
  'accent',
  'danger',
  'notification',
  'warning',
  'bluesky',
  'reddit',
  'twitter',
]

export default function Glyphs() {
  return (
    <>
      <Samples label="colours, disabled, filled, tiny">
        {colours.map((color) => (
          <Icon key={color} glyph={icons.Favorite} color={color} />
        ))}
        <Icon glyph={icons.Favorite} disabled />
        <Icon glyph={icons.Favorite} color="accent" fill="currentColor" />
        <Icon glyph={icons.Favorite} tiny />
      </Samples>
      <Samples label="by meaning">
        {Object.entries<LucideIcon>(glyphs).map(([name, glyph]) => (
          <span key={name} className="GlyphSample">
            <Icon glyph={glyph} color="secondary" />
            {name}
          </span>
        ))}
      </Samples>
    </>
  )
}
