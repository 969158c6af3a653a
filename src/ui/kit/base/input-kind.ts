/**
 * What was used last, kept on the root element as `data-input-kind` so that style sheets see it too.
 * Writing does not count as moving about by keyboard: the phone's own keyboard does it too.
 */
export function isUsingKeyboard() {
  return document.documentElement.dataset.inputKind === 'keyboard'
}

addEventListener(
  'keydown',
  ({ isTrusted, key, target }) => {
    // The phone's back button presses Escape, without a keyboard.
    if (!isTrusted) return
    const isInField = target instanceof Element && target.matches('input, textarea, [contenteditable]')
    const isModifier = ['Alt', 'Control', 'Meta', 'Shift'].includes(key)
    const leadsOn = /^(Arrow|Escape|Tab)/.test(key)
    if (leadsOn || !(isInField || isModifier)) setInputKind('keyboard')
  },
  { capture: true },
)
addEventListener('pointerdown', () => setInputKind('pointer'), { capture: true })
// Set before the first touch: a change of this attribute recalculates the styles of all elements.
setInputKind('pointer')

function setInputKind(kind: 'keyboard' | 'pointer') {
  document.documentElement.dataset.inputKind = kind
}
