import { type AllHTMLAttributes, createContext, createElement, type Ref, useContext } from 'react'
import { classNames } from './class-names'
import type { ElementName } from './scales'

/** The theme around, or "contextual" where nobody has set one. */
const ThemeContext = createContext('contextual')

interface ThemeScopeProps extends AllHTMLAttributes<HTMLElement> {
  ref?: Ref<HTMLElement>
  tagName?: ElementName
  /** "contextual" takes the theme around: for what is drawn elsewhere in the document, such as popovers. */
  theme: 'dark' | 'light' | 'day' | 'night' | 'contextual'
}

export function ThemeScope({ tagName = 'div', theme, className, ...attributes }: ThemeScopeProps) {
  const themeAround = useContext(ThemeContext)
  const shownTheme = theme === 'contextual' ? themeAround : theme
  const element = createElement(tagName, {
    ...attributes,
    className: classNames(shownTheme !== 'contextual' && `theme--${shownTheme}`, className),
  })
  return theme === 'contextual' ? element : <ThemeContext value={theme}>{element}</ThemeContext>
}
