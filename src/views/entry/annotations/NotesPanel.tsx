/*
 * Draws the "Notes" heading above whatever it is given, even nothing, so NotesList leaves it out
 * when there are no notes.
 */
import type { ReactNode } from 'react'
import { H5 } from '../../../ui/kit/base/Heading'
import './NotesPanel.css'

/** Holds the notes on an article. */
export function NotesPanel({ children }: { children: ReactNode }) {
  return (
    <section className="NotesPanel">
      <H5 tagName="h2" light margin="none" className="NotesPanel__heading">
        Notes
      </H5>
      {children}
    </section>
  )
}
