import { useState } from 'react'
import { webRouter } from '../../../../src/services/queries/web-router'
import { textToMentionDoc } from '../../../../src/views/wide/notes/mention-document'
import { OrgProfileChip } from '../../../../src/views/wide/notes/org-profiles/OrgProfileChip'
import {
  listMentionRecords,
  type MentionRecord,
  mentionRecordToNode,
  orgProfileMention,
} from '../../../../src/views/wide/notes/org-profiles/org-profile-mention'
import { PromptInput } from '../../../../src/views/wide/notes/PromptInput'
import { Samples } from '../../Samples'

const extensions = [orgProfileMention]
const partners: MentionRecord = {
  mention: '@Partners',
  type: 'entityList',
  id: 'enterprise/halyard/entityList/partners',
  subtype: 'customTopic',
}

export default function TextsWithMentions() {
  const [prompt, setPrompt] = useState({ text: 'What is new at @Partners?', records: [partners] })
  const [place, setPlace] = useState('')
  webRouter.navigate = ({ to, search }) => setPlace(String(search?.({}).s ?? to))

  const toNode = (token: string) =>
    mentionRecordToNode(prompt.records.find(({ mention }) => mention === token) ?? partners)
  return (
    <>
      <Samples
        name="PromptInput, MentionSuggestion"
        note="type @ to refer to a list of the team"
        layout="rows"
      >
        <PromptInput
          aria-label="Prompt"
          extensions={extensions}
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
      <Samples name="OrgProfileChip, OrgProfileCard" note={place && `led to ${place}`}>
        <OrgProfileChip attrs={{ label: partners.mention, id: partners.id, subtype: partners.subtype }} />
      </Samples>
    </>
  )
}
