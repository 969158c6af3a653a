/*
 * Checks that content drawn through a portal takes its theme from the scope around it in React,
 * not from its place in the document. Both visible portals land in the body, outside the element
 * of the dark scope.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { PortalTo } from './PortalTo'
import { ThemeScope } from './ThemeScope'

test('what is drawn elsewhere keeps the theme of its place, and takes the app’s where none was set', async () => {
  const screen = await render(
    <>
      <div id="host" />
      <ThemeScope theme="dark">
        <PortalTo target={document.body}>in the dark</PortalTo>
      </ThemeScope>
      <PortalTo target={document.body}>in the app</PortalTo>
      <PortalTo target="#missing">nowhere</PortalTo>
    </>,
  )
  await expect.element(screen.getByText('in the dark')).toHaveClass('theme--dark')
  // With no scope around it the theme stays "contextual", which adds no class.
  expect(screen.getByText('in the app').element().className).toBe('')
  await expect.element(screen.getByText('nowhere')).not.toBeInTheDocument()
})
