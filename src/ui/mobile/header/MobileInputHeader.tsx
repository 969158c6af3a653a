import type { LucideIcon } from 'lucide-react'
import {
  type FocusEventHandler,
  type HTMLAttributes,
  type Ref,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { Back, Icon } from '../../icons'
import { Button } from '../../kit/base/Button'
import { classNames } from '../../kit/base/class-names'
import { SearchInput } from '../../kit/form/SearchInput'
import { playKeyframes } from '../../motion/animate'
import { PageScrollElementContext } from '../../motion/page-scroll-element'
import { type PhoneTab, PhoneTabs } from '../tabs/PhoneTabs'
import { useDisplayMode } from '../use-display'
import { MobileHeader, type MobileHeaderProps } from './MobileHeader'
import './MobileInputHeader.css'
import { NavigationButton, type StackedPage } from './NavigationButton'

interface MobileInputHeaderProps
  extends Omit<MobileHeaderProps, 'displayMode' | 'isSticky'>,
    Pick<HTMLAttributes<HTMLInputElement>, 'autoCapitalize' | 'autoCorrect'> {
  activeTab?: string
  autoFocus?: boolean
  /** Stands before the text while nobody searches. */
  defaultIcon?: LucideIcon
  /** Only the field is left of the header. */
  isInputModeEnabled?: boolean
  /** Leaves the input mode. Where there is a page below, the back button closes the page instead. */
  onBackClick?: () => void
  /** Without it there is no field, as on a tab beside others that have one. */
  onChange?: (value: string) => void
  onInputFocus?: FocusEventHandler<HTMLInputElement>
  onSubmit?: () => void
  onTabChange?: (id: string) => void
  pageManager?: StackedPage & { askClose(): Promise<void>; hasParentPage(): boolean }
  placeholder?: string
  ref?: Ref<{ blur(): void }>
  tabs?: PhoneTab[]
  value?: string
}

/** A header with a text field, and tabs between the two. */
export function MobileInputHeader({
  activeTab,
  autoCapitalize = 'sentences',
  autoCorrect = 'on',
  autoFocus = false,
  className,
  defaultIcon,
  isInputModeEnabled = false,
  onBackClick,
  onChange,
  onInputFocus,
  onSubmit,
  onTabChange = () => {},
  pageManager,
  placeholder = '',
  ref,
  tabs = [],
  value = '',
  ...headerProps
}: MobileInputHeaderProps) {
  const headerRef = useGlide(isInputModeEnabled)
  const displayMode = useDisplayMode()
  const fieldRef = useRef<HTMLInputElement>(null)
  const [isPressed, setIsPressed] = useState(false)
  useImperativeHandle(ref, () => ({ blur: () => fieldRef.current?.blur() }), [])

  useEffect(() => {
    if (autoFocus) fieldRef.current?.focus({ preventScroll: true })
  }, [autoFocus])

  useEffect(() => {
    if (!isPressed) return
    const timer = setTimeout(() => setIsPressed(false), 150)
    return () => clearTimeout(timer)
  }, [isPressed])

  return (
    <div
      ref={headerRef}
      className={classNames(
        'MobileInputHeader',
        isInputModeEnabled && 'MobileInputHeader--input-enabled',
        displayMode === 'tablet' && 'MobileInputHeader--tablet',
        tabs.length > 0 && 'MobileInputHeader--with-tabs',
        className,
      )}
    >
      <MobileHeader {...headerProps} className="MobileInputHeader__header" displayMode={displayMode} />
      {tabs.length > 0 && (
        <PhoneTabs
          active={activeTab}
          className="MobileInputHeader__tabs"
          items={tabs}
          onChange={onTabChange}
        />
      )}
      {onChange && (
        <form
          action="."
          className="MobileInputHeader__form"
          onSubmit={(event) => {
            event.preventDefault()
            onSubmit?.()
          }}
        >
          <SearchInput
            autoCapitalize={autoCapitalize}
            autoCorrect={autoCorrect}
            className="MobileInputHeader__input"
            elementRef={fieldRef}
            elementsBefore={drawLeadingButton()}
            onBlur={() => setIsPressed(false)}
            onChange={onChange}
            onClear={onChange}
            onFocus={(event) => {
              setIsPressed(true)
              onInputFocus?.(event)
            }}
            placeholder={placeholder}
            type="search"
            value={value}
            wrapperClassName={classNames(
              'MobileInputHeader__input-overlay',
              isPressed && 'MobileInputHeader__input-overlay--active',
            )}
          />
        </form>
      )}
    </div>
  )

  function drawLeadingButton() {
    const canGoBack = onBackClick && isInputModeEnabled
    if (canGoBack && pageManager?.hasParentPage()) {
      return (
        <NavigationButton
          className="MobileInputHeader__icon"
          color="tertiary"
          onClick={() => pageManager.askClose()}
          pageManager={pageManager}
        />
      )
    }
    const glyph = canGoBack ? Back : defaultIcon
    return (
      glyph && (
        <Button
          importance="tertiary"
          className="MobileInputHeader__icon"
          aria-label={canGoBack ? 'Back' : 'Search'}
          iconStart={<Icon glyph={glyph} color="tertiary" />}
          onClick={canGoBack ? onBackClick : () => fieldRef.current?.focus()}
        />
      )
    )
  }
}

/**
 * Lets the header and the page below glide when the input mode changes. Both are in their new place at once: to move the
 * page there step by step would paint all of it anew at every frame.
 */
function useGlide(isInputModeEnabled: boolean) {
  const headerRef = useRef<HTMLDivElement>(null)
  const lastMode = useRef(isInputModeEnabled)
  const scroller = useContext(PageScrollElementContext)

  useLayoutEffect(() => {
    const header = headerRef.current
    if (!header || lastMode.current === isInputModeEnabled) return
    lastMode.current = isInputModeEnabled
    const lift = Number.parseFloat(getComputedStyle(header).getPropertyValue('--lift'))
    const start = { transform: `translateY(${isInputModeEnabled ? lift : -lift}px)` }
    // The bar around a header that grows is as high at once. Left in its place it would hide the top of the page.
    const bar = (!isInputModeEnabled && header.closest('.PageHeaderContainer')) || header
    const page = scroller?.querySelector('.Page')
    // Once the room for the header has scrolled away, the browser keeps the page where it is.
    const parts = page && page.getBoundingClientRect().top >= 0 ? page.children : []
    for (const element of [bar, ...parts]) {
      // What loads stands in the middle of the screen.
      const isFixed = getComputedStyle(element).position === 'fixed'
      if (!isFixed) playKeyframes(element, [start, { transform: 'none' }], { duration: 300, easing: 'ease' })
    }
  }, [isInputModeEnabled, scroller])
  return headerRef
}
