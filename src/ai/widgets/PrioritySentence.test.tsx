/*
 * Compares the rendered text with the full sentence, so that the joining words, the spaces and the
 * final stop are checked too.
 */
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import type { PrioritySearchTerms } from '../../model/entry/entry-json'
import { PrioritySentence } from './PrioritySentence'

/**
 * Each label doubles as the id. The "?? {}" in the table is there for the type checker, which may
 * see destructured items as possibly undefined.
 */
const [phishing, malware, acme] = ['Phishing', 'Malware', 'Acme'].map((label) => ({ id: label, label }))

// The cases cover a part with causes, all three kinds of terms joined by "and", and an event
// without a label in the special folder "All".
test.each<[PrioritySearchTerms, string[], string]>([
  [
    { parts: [{ ...phishing, causes: [acme ?? {}] }, malware ?? {}] },
    ['Tech'],
    'Mira prioritized articles about Phishing and Malware in the Tech feed. This article mentions Acme.',
  ],
  [
    { parts: [phishing ?? {}], likeBoards: [{ id: 'user/ada/tag/a', label: 'Threats' }], severity: 'HIGH' },
    ['Tech', 'Work'],
    'Mira prioritized articles about Phishing and similar to board Threats and about vulnerabilities marked as Critical in the Tech and Work feeds.',
  ],
  [
    { parts: [{ id: 'nlp/f/businessEvent/funding' }] },
    ['All'],
    'Mira prioritized articles about Funding Events in All feeds.',
  ],
])('%j', async (searchTerms, folders, sentence) => {
  const { container } = await render(
    <PrioritySentence author="Mira" folders={folders} priority={{ searchTerms }} />,
  )
  expect(container).toHaveTextContent(sentence)
})
