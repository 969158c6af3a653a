/*
 * Shows prompt inputs whose text contains chips, and a profile chip on its own. Text is the form
 * in which the state is kept: valueToDoc turns it into an editor document with nodes in place of
 * known tokens, and onChange reads the text back from the editor. The mention sample also stores
 * the records behind its tokens, since the text alone does not carry their ids. Navigation is
 * caught and shown as a note.
 */
import { useState } from 'react'
import { webRouter } from '../../../../src/services/queries/web-router'
import { textToMentionDoc } from '../../../../src/views/wide/notes/mention-document'
import {
  listMentionRecords,
  type MentionRecord,
  mentionRecordToNode,
} from '../../../../src/views/wide/notes/mention-records'
import { OrgProfileChip } from '../../../../src/views/wide/notes/org-profiles/OrgProfileChip'
import { orgProfileMention } from '../../../../src/views/wide/notes/org-profiles/org-profile-mention'
import { VariableChip } from '../../../../src/views/wide/notes/org-profiles/VariableChip'
import { PromptInput } from '../../../../src/views/wide/notes/PromptInput'
import { vulnerabilityMention } from '../../../../src/views/wide/notes/vulnerability-mention'
import { Samples } from '../../Samples'

const mentions = [orgProfileMention, vulnerabilityMention]
/**
 * Used three times: as the record behind the first prompt, as the fallback of toNode and for the
 * chip at the end. Its mention has to be spelled as in the starting prompt.
 */
const partners: MentionRecord = {
  mention: '@Partners',
  type: 'entityList',
  id: 'enterprise/halyard/entityList/partners',
  subtype: 'customTopic',
}

const places = [VariableChip]
/**
 * The labels double as the tokens looked for in the template, and the matching entry becomes the
 * attributes of the chip. Rename one and the starting template has to follow.
 */
const variables = [
  { label: 'Topic', icon: 'topic' },
  { label: 'Language', icon: 'language', disabled: true },
  { label: 'Length', nonEditable: true },
]

export default function TextsWithMentions() {
  // Text and records are replaced together on each change, so the tokens given to textToMentionDoc
  // belong to the current text.
  const [prompt, setPrompt] = useState({ text: 'What is new at @Partners?', records: [partners] })
  const [template, setTemplate] = useState('Sum up Topic in Language, Length')
  const [place, setPlace] = useState('')
  // Takes the place of real navigation: the s of the search wins, otherwise the path is used. A
  // search that returns { s: 'b' } shows "led to b"; without a search, to "/a" shows "led to /a".
  webRouter.navigate = ({ to, search }) => setPlace(String(search?.({}).s ?? to))

  // Finds the record by its mention; a token that no record has becomes the Partners node, so
  // there is always a record to convert.
  const toNode = (token: string) =>
    mentionRecordToNode(prompt.records.find(({ mention }) => mention === token) ?? partners)
  return (
    <>
      <Samples
        name="PromptInput, MentionSuggestion"
        note="type @ to refer to a list of the team, CVE- to name a vulnerability"
        layout="rows"
      >
        <PromptInput
          aria-label="Prompt"
          extraRows={2}
          extensions={mentions}
          onChange={(editor) => setPrompt({ text: editor.getText(), records: listMentionRecords(editor) })}
          placeholder="Ask something"
          rows={2}
          value={prompt.text}
          valueToDoc={(text) =>
            textToMentionDoc(
              text,
              prompt.records.map(({ mention }) => mention),
              toNode,
            )
          }
        />
      </Samples>
      <Samples name="VariableChip" note="can be dragged; disabled; only to be read" layout="rows">
        <PromptInput
          aria-label="Template"
          extensions={places}
          onChange={(editor) => setTemplate(editor.getText())}
          placeholder="Write a template"
          rows={1}
          value={template}
          valueToDoc={(text) =>
            textToMentionDoc(
              text,
              variables.map(({ label }) => label),
              (token) => ({ type: VariableChip.name, attrs: variables.find(({ label }) => label === token) }),
            )
          }
        />
      </Samples>
      <Samples name="OrgProfileChip, OrgProfileCard" note={place && `led to ${place}`}>
        <OrgProfileChip attrs={{ label: partners.mention, id: partners.id, subtype: partners.subtype }} />
      </Samples>
    </>
  )
}
