import { theme } from './theme'
import './dialog.css'

/** Something of the phone's own over the app. It leaves the page when it is closed. */
export function openDialog(kind: 'sheet' | 'browser' | 'home', ...content: HTMLElement[]): HTMLDialogElement {
  const dialog = document.createElement('dialog')
  dialog.className = `phone-${kind} theme--${theme.getShown() === 'black' ? 'night' : 'day'}`
  dialog.append(...content)
  dialog.addEventListener('close', () => dialog.remove())
  document.body.append(dialog)
  dialog.showModal()
  return dialog
}

/** Whether there was one to close. The home screen stays. */
export function closeTopDialog(): boolean {
  const open = [...document.querySelectorAll<HTMLDialogElement>('.phone-sheet[open], .phone-browser[open]')]
  open.at(-1)?.close()
  return open.length > 0
}

/** Tells the person what a phone might do here, and gets in nobody's way. */
export function showNote(text: string) {
  const note = element('output', text)
  note.className = 'phone-note'
  document.body.append(note)
  setTimeout(() => note.remove(), 4000)
}

export interface Choice<Value> {
  label: string
  detail?: string
  value: Value
}

/** Resolves with nothing when the sheet is dismissed. */
export function askChoice<Value>(
  title: string,
  text: string,
  choices: Choice<Value>[],
): Promise<Value | undefined> {
  // Each button closes the sheet and leaves its own value there.
  const form = document.createElement('form')
  form.method = 'dialog'
  const buttons = choices.map(({ label, detail }, index) => button(label, String(index), detail))
  form.append(element('h2', title), element('p', text), ...buttons, button('Cancel', ''))

  const sheet = openDialog('sheet', form)
  return new Promise((resolve) => {
    sheet.addEventListener('close', () => {
      resolve(sheet.returnValue === '' ? undefined : choices[Number(sheet.returnValue)]?.value)
    })
  })
}

function button(label: string, value: string, detail?: string) {
  const made = element('button', label)
  made.value = value
  if (detail) made.append(element('small', detail))
  return made
}

export function element<Name extends keyof HTMLElementTagNameMap>(name: Name, text: string) {
  const made = document.createElement(name)
  made.textContent = text
  return made
}
