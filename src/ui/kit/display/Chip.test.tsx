import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Chip } from './Chip'

test.each([
  { deletableOnBackspace: false, calls: ['Enter'] },
  { deletableOnBackspace: true, calls: ['Backspace'] },
])(
  'deletableOnBackspace $deletableOnBackspace: $calls removes it',
  async ({ deletableOnBackspace, calls }) => {
    const pressed: string[] = []
    let key = ''
    await render(
      <Chip deletable deletableOnBackspace={deletableOnBackspace} onClick={() => pressed.push(key)}>
        parking
      </Chip>,
    )
    page.getByRole('button', { name: 'parking Remove' }).element().focus()
    for (key of ['Enter', 'Backspace']) await userEvent.keyboard(`{${key}}`)
    expect(pressed).toEqual(calls)
  },
)
