/*
 * Lets the reader choose theme, text size and font. The drawer keeps no copy of the choices: each
 * part reads its value through a hook and writes it to a service or preference, so a change from
 * elsewhere shows here too. The only state of its own is whether the drawer may be dragged, which
 * the slider and the carousel switch through the same pair of touch handlers.
 */
import { useState } from 'react'
import { usePreference } from '../../../../core/base/service-hooks'
import { useMobileTheme } from '../../../../core/device/use-mobile-theme'
import { ArticleFontIds, ArticleFonts, type ArticleTextSize } from '../../../../model/preferences/values'
import { Check, Icon, LetterSign } from '../../../../ui/icons'
import { Button } from '../../../../ui/kit/base/Button'
import { ButtonRow } from '../../../../ui/kit/base/ButtonRow'
import { classNames } from '../../../../ui/kit/base/class-names'
import { MockButton } from '../../../../ui/kit/base/MockButton'
import { FormGroup } from '../../../../ui/kit/form/FormGroup'
import { Label } from '../../../../ui/kit/form/Label'
import { StepSlider } from '../../../../ui/kit/form/StepSlider'
import { Drawer } from '../../../../ui/mobile/drawer/Drawer'
import { MobileCarousel } from '../../../../ui/mobile/tabs/MobileCarousel'
import './CustomFontDrawer.css'

/** From step 1. */
const ArticleTextSizes: readonly ArticleTextSize[] = ['small', 'medium', 'large', 'extra-large']

/**
 * `theme` is the value that is stored and compared, `name` only makes the class names, and `label`
 * is what a screen reader says.
 */
const themes = [
  { theme: 'white', name: 'day', label: 'Day' },
  { theme: 'black', name: 'night', label: 'Night' },
] as const

/** How articles are set: the theme, the size and the font of their text. They change behind it at once. */
export function CustomFontDrawer({ onClose }: { onClose?: () => void }) {
  /** Or a finger on the slider would drag the drawer. */
  const [isTouchEnabled, setIsTouchEnabled] = useState(true)
  // Spread into the slider and the carousel, which both move sideways under a finger. A touch on
  // either holds the drawer still until the finger is lifted.
  const dragging = {
    onTouchStart: () => setIsTouchEnabled(false),
    onTouchEnd: () => setIsTouchEnabled(true),
  }
  return (
    <Drawer
      aria-label="Appearance"
      className="CustomFontDrawer"
      isTouchEnabled={isTouchEnabled}
      onClose={() => onClose?.()}
    >
      <div className="CustomFontDrawer__top">
        <ThemeChoice />
        <TextSizeChoice {...dragging} />
      </div>
      <FontChoice {...dragging} />
    </Drawer>
  )
}

function ThemeChoice() {
  // The theme in use. A click goes to the theme service alone, and the check mark moves when this
  // hook brings the new value back.
  const shown = useMobileTheme()
  return (
    <FormGroup className="CustomFontDrawer__theme">
      <Label tagName="div">Theme</Label>
      <ButtonRow>
        {themes.map(({ label, name, theme }) => (
          <Button
            key={theme}
            rounded
            aria-label={label}
            aria-pressed={theme === shown}
            importance="secondary"
            className={`CustomFontDrawer__theme-button CustomFontDrawer__theme-button--${name} theme--${name}`}
            iconStart={theme === shown ? <Icon glyph={Check} color="secondary" /> : undefined}
            onClick={() => corvane.service('mobileTheme').setTheme(theme)}
          />
        ))}
      </ButtonRow>
    </FormGroup>
  )
}

/**
 * What a control needs that is dragged inside a drawer which can itself be dragged.
 */
interface Dragged {
  onTouchStart: () => void
  onTouchEnd: () => void
}

/**
 * Translates between the stored names and the steps of the slider, which count from 1 while the
 * list counts from 0. Step 4 is stored as `ArticleTextSizes[3]`, "extra-large", and read out as
 * "extra large". A step outside the list would be stored as "medium".
 */
function TextSizeChoice(dragging: Dragged) {
  const [textSize, setTextSize] = usePreference('tandro_text_size')
  // "large" has index 2 and gives 3. A value that is not in the list gives -1 + 1 = 0, which is
  // falsy, so the slider stands at 2, "medium".
  const step = ArticleTextSizes.indexOf(textSize) + 1 || 2
  return (
    <FormGroup className="CustomFontDrawer__font-size">
      <Label tagName="div">Text size</Label>
      <div className="CustomFontDrawer__font-range container-flex">
        <Icon glyph={LetterSign} color="tertiary" width={16} />
        <StepSlider
          {...dragging}
          aria-label="Text size"
          aria-valuetext={ArticleTextSizes[step - 1]?.replace('-', ' ')}
          min={1}
          max={ArticleTextSizes.length}
          value={step}
          onChange={(chosen) => setTextSize(ArticleTextSizes[chosen - 1] ?? 'medium')}
        />
        <Icon glyph={LetterSign} color="tertiary" width={24} />
      </div>
    </FormGroup>
  )
}

/**
 * The id of a font is also the class name of its card, which is how the sample letters get their
 * look; a new id therefore needs a style too. The sample is hidden from screen readers, and the
 * label below it names the button.
 */
function FontChoice(dragging: Dragged) {
  const [chosen, setFont] = usePreference('entryFontFamily')
  return (
    <>
      <Label tagName="div" className="CustomFontDrawer__font-size-heading">
        Font
      </Label>
      <MobileCarousel {...dragging} className="CustomFontDrawer__carousel" cardWidth={134}>
        {ArticleFontIds.map((font) => (
          <MockButton
            key={font}
            aria-pressed={font === chosen}
            className="CustomFontDrawer__font-button"
            importance="primary"
            onClick={() => setFont(font)}
          >
            <div
              aria-hidden
              className={classNames(
                'CustomFontDrawer__card',
                font === chosen && 'CustomFontDrawer__card--active',
                font,
              )}
            >
              Aa
            </div>
            <div className="CustomFontDrawer__card-label">
              {font === 'sansserif' ? 'Roboto' : ArticleFonts[font]}
            </div>
          </MockButton>
        ))}
      </MobileCarousel>
    </>
  )
}
