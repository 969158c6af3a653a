import { createContext, type ReactNode, useContext } from 'react'

/** What is looked for on the page, in small letters. */
export const SearchContext = createContext('')

interface SamplesProps {
  /** Of the component. */
  name: string
  note?: ReactNode
  /** `rows` are as wide as the text of a page, `screen` reaches from edge to edge. */
  layout?: 'line' | 'rows' | 'screen'
  children: ReactNode
}

/** One component in several states. */
export function Samples({ name, note, layout = 'line', children }: SamplesProps) {
  if (!name.toLowerCase().includes(useContext(SearchContext))) return null
  return (
    <figure className="Samples">
      <figcaption className="Samples__caption">
        <span className="Samples__name">{name}</span> {note}
      </figcaption>
      <div className={`Samples__${layout}`}>{children}</div>
    </figure>
  )
}

interface SampleTableProps<Row extends string, Column extends string> {
  rows: readonly Row[]
  columns: readonly Column[]
  children: (row: Row, column: Column) => ReactNode
}

export function SampleTable<Row extends string, Column extends string>({
  rows,
  columns,
  children: draw,
}: SampleTableProps<Row, Column>) {
  return (
    <table className="SampleTable">
      <thead>
        <tr>
          <td />
          {columns.map((column) => (
            <th key={column} scope="col">
              {column}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>
        {rows.map((row) => (
          <tr key={row}>
            <th scope="row">{row}</th>
            {columns.map((column) => (
              <td key={column}>{draw(row, column)}</td>
            ))}
          </tr>
        ))}
      </tbody>
    </table>
  )
}
