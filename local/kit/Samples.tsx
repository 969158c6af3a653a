import type { ReactNode } from 'react'

/** One line of things to look at, with a word on what they are. */
export function Samples({ label, children }: { label: string; children?: ReactNode }) {
  return (
    <div className="Samples">
      <span className="Samples__label">{label}</span>
      {children}
    </div>
  )
}
