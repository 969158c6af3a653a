/*
 * Lays out the logo at three sizes, one glyph in each listed colour and state, and then every
 * glyph with its name. The last sample is built from the exports of the icons module itself, so a
 * glyph added there appears here without an edit.
 */
import type { LucideIcon } from 'lucide-react'
import * as icons from '../../../../src/ui/icons'
import { Icon, type IconColor, Logo } from '../../../../src/ui/icons'
import { Samples } from '../../Samples'

/**
 * Takes out the exports that are not glyphs. A further helper exported from that module has to be
 * named here too, or it would be drawn as if it were a glyph.
 */
const { Icon: _icon, iconProps: _iconProps, Logo: _logo, ...glyphs } = icons

/**
 * The type rejects a misspelt colour, but a colour missing from the list goes unnoticed.
 */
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

/**
 * The middle logo gets no size and so shows the default one.
 */
export default function Glyphs() {
  return (
    <>
      <Samples name="Logo">
        <Logo width={48} height={48} />
        <Logo />
        <Logo width={20} height={20} />
      </Samples>
      <Samples name="Icon" note="by colour; disabled, filled, tiny" layout="rows">
        <div className="GlyphSamples">
          {colours.map((color) => (
            <span key={color} className="GlyphSample">
              <Icon glyph={icons.Favorite} color={color} />
              {color}
            </span>
          ))}
          <span className="GlyphSample">
            <Icon glyph={icons.Favorite} disabled />
            disabled
          </span>
          <span className="GlyphSample">
            <Icon glyph={icons.Favorite} color="accent" fill="currentColor" />
            filled
          </span>
          <span className="GlyphSample">
            <Icon glyph={icons.Favorite} tiny />
            tiny
          </span>
        </div>
      </Samples>
      <Samples name="Glyphs" note="by meaning" layout="rows">
        <div className="GlyphSamples">
          {Object.entries<LucideIcon>(glyphs).map(([name, glyph]) => (
            <span key={name} className="GlyphSample">
              <Icon glyph={glyph} color="secondary" />
              {name}
            </span>
          ))}
        </div>
      </Samples>
    </>
  )
}
