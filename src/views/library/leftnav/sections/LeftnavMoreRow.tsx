/*
 * Draws a row that opens the page of a route and closes the drawer.
 */
import { MobileLeftnavListRow } from '../rows/MobileLeftnavListRow'

interface LeftnavMoreRowProps {
  children: string
  route: string
}

/** Leads to what the team has besides. */
export function LeftnavMoreRow({ children, route }: LeftnavMoreRowProps) {
  function open() {
    // Not awaited, so the drawer closes without waiting for the page.
    void corvane.service('tabsManager').askOpenNewPage(route)
    corvane.service('mobileleftnav').close()
  }
  return (
    <MobileLeftnavListRow className="MobileLeftnavListRow--more" onClick={open}>
      {children}
    </MobileLeftnavListRow>
  )
}
