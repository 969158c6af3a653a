/*
 * Shows blocks of code, light and dark, and a plain table in its two widths. One JSON text serves
 * both kinds of block, so they can be compared on the same content. The table is rendered from a
 * list of false and true, turned into strings for the React keys.
 */
import { CodeBlock, DarkCodeBlock } from '../../../../src/ui/kit/media/CodeBlock'
import { PlainTable } from '../../../../src/ui/kit/table/PlainTable'
import { Samples } from '../../Samples'

/**
 * The indent of 2 spreads the object over 15 lines, which makes it the long sample beside the
 * one-line command; without it the text would be a single line. The null means no replacer, so all
 * the fields are kept in the order written.
 */
const article = JSON.stringify(
  {
    id: 'a1',
    title: 'The last tram of the evening now waits for the bakers',
    unread: true,
    engagement: 128,
    origin: { title: 'Lantern Street', htmlUrl: 'https://lanternstreet.example' },
    keywords: ['trams', 'bread', 'night'],
  },
  null,
  2,
)

export default function Code() {
  return (
    <>
      <Samples name="CodeBlock" note="short; long, can be expanded" layout="rows">
        <CodeBlock code="timetable --line 7 --night" modalTitle="Command" />
        <CodeBlock code={article} modalTitle="Article metadata" />
      </Samples>
      <Samples name="DarkCodeBlock" note="JSON, XML" layout="rows">
        <DarkCodeBlock code={article} language="json" modalTitle="Article metadata" />
        <DarkCodeBlock
          code={'<!-- Night lines -->\n<line number="7">\n  <stop>Harbour</stop>\n</line>'}
          language="xml"
          modalTitle="Timetable"
        />
      </Samples>
      <Samples name="PlainTable" note="as wide as it needs; as wide as the page" layout="rows">
        {[false, true].map((fullWidth) => (
          <PlainTable key={String(fullWidth)} fullWidth={fullWidth}>
            <thead>
              <tr>
                <th>Line</th>
                <th>Last tram</th>
              </tr>
            </thead>
            <tbody>
              <tr>
                <td>7, from the harbour to the hospital</td>
                <td>0:40</td>
              </tr>
              <tr>
                <td>12</td>
                <td>1:05</td>
              </tr>
            </tbody>
          </PlainTable>
        ))}
      </Samples>
    </>
  )
}
