/*
 * Adds one row to a named sheet of a spreadsheet by posting it to the cloud; a missing id or title
 * fails before any request is made.
 */
import { Observable } from '../../core/base/observable'

interface SheetRow {
  spreadsheetId: string
  sheetTitle: string
  row: unknown[]
}

/** Rows added to an outside spreadsheet. */
export class Sheets extends Observable {
  async askSaveToSheet({ spreadsheetId, sheetTitle, row }: SheetRow): Promise<void> {
    if (!spreadsheetId || !sheetTitle) throw new Error('Spreadsheet id and sheetTitle are required')
    await corvane
      .service('net')
      .POST('!{cloud}/v3/sheets', { spreadsheetId, sheetTitle, row }, { once: true })
  }
}
