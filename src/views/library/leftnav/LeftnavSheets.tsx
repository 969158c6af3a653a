import { createContext, Fragment, type ReactNode, useCallback, useContext, useState } from 'react'

type DrawSheet = (onClose: () => void) => ReactNode

interface Sheet {
  key: number
  draw: DrawSheet
}

const SheetsContext = createContext<(draw: DrawSheet) => void>(() => {})

let openedSheets = 0

/** Opens a menu or a question over the drawer: a `Drawer` that calls `onClose` when it has left. */
export const useOpenSheet = () => useContext(SheetsContext)

/** Holds what the rows open, because a row may go while its question is still on the screen. */
export function LeftnavSheets({ children }: { children: ReactNode }) {
  const [sheets, setSheets] = useState<Sheet[]>([])
  const open = useCallback((draw: DrawSheet) => {
    openedSheets += 1
    const sheet = { key: openedSheets, draw }
    setSheets((others) => [...others, sheet])
  }, [])
  const remove = (sheet: Sheet) => setSheets((all) => all.filter((other) => other !== sheet))
  return (
    <SheetsContext value={open}>
      {children}
      {sheets.map((sheet) => (
        <Fragment key={sheet.key}>{sheet.draw(() => remove(sheet))}</Fragment>
      ))}
    </SheetsContext>
  )
}
