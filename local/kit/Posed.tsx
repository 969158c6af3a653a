import type { ReactNode } from 'react'

interface PosedProps {
  /** "hovered" or "focused"; any other word leaves it as it is. */
  as: string
  children: ReactNode
}

/** Holds a control as it looks under a mouse, or when the keyboard has led there. */
export function Posed({ as: state, children }: PosedProps) {
  return (
    <span
      data-posed={state}
      ref={(element) => pose(element?.querySelector('a, button, input, [tabindex]'), state)}
    >
      {children}
    </span>
  )
}

function pose(control: Element | null | undefined, state: string) {
  if (state === 'hovered') {
    control?.dispatchEvent(new PointerEvent('pointerover', { bubbles: true, pointerType: 'mouse' }))
  }
  if (state === 'focused') {
    const { dataset } = document.documentElement
    const { inputKind } = dataset
    dataset.inputKind = 'keyboard'
    // Controls compare themselves with `document.activeElement`.
    Object.defineProperty(document, 'activeElement', { configurable: true, value: control })
    control?.dispatchEvent(new FocusEvent('focusin', { bubbles: true }))
    Reflect.deleteProperty(document, 'activeElement')
    dataset.inputKind = inputKind
  }
}

/** Lets what is posed have the styles for its state, too. */
export function copyStateStyles() {
  for (const sheet of document.styleSheets) copyRules(sheet, sheet)
}

function copyRules(from: CSSStyleSheet | CSSGroupingRule, to: CSSStyleSheet | CSSGroupingRule) {
  for (const rule of [...from.cssRules]) {
    if (rule instanceof CSSStyleRule && /:hover|:focus-within/.test(rule.selectorText)) {
      const copy = rule.cssText
        .replaceAll(':hover', ':is([data-posed="hovered"] *)')
        .replaceAll(':focus-within', ':is([data-posed="focused"] *)')
      to.insertRule(copy, to.cssRules.length)
    }
    // A device that can't hover shows it too.
    if (rule instanceof CSSMediaRule && rule.conditionText === '(hover: hover)') copyRules(rule, to)
    else if (rule instanceof CSSGroupingRule) copyRules(rule, rule)
  }
}
