import type { LucideIcon } from 'lucide-react'
import {
  type FocusEventHandler,
  type HTMLAttributes,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react'
import { Back, Icon } from '../../icons'
import { Button } from '../../kit/base/Button'
import { classNames } from '../../kit/base/class-names'
import { SearchInput } from '../../kit/form/SearchInput'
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
