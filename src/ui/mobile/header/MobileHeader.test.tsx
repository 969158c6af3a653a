import { createPortal } from 'react-dom'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { MobileHeader } from './MobileHeader'
import { MoreOptionsButton } from './MoreOptionsButton'

test('a tap on the header leads back to the top, a tap on its buttons and what they open does not', async () => {
  const happened: string[] = []
  await render(
    <MobileHeader
      title="Today"
      onScrollBackToTop={() => happened.push('top')}
      actionsRight={
        <>
          <MoreOptionsButton onClick={() => happened.push('options')} />
          {createPortal(<input type="checkbox" aria-label="In a drawer" />, document.body)}
        </>
      }
    />,
  )
  await page.getByRole('heading', { name: 'Today' }).click()
  await page.getByRole('button', { name: 'More options' }).click()
  await page.getByRole('checkbox').click()
  await expect.element(page.getByRole('checkbox')).toBeChecked()
  expect(happened).toEqual(['top', 'options'])
})
