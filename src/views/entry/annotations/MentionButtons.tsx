/*
 * Offers buttons in two steps: with no mention under way, one for each sign that has candidates;
 * once a mention is being written, the names that suggestMentions finds for it. The text isn't
 * changed here: a tap goes to onBegin or onChoose, and the owner edits the text and passes in the
 * next mention.
 */
import type { LucideIcon } from 'lucide-react'
import { Add, Icon, Mention, Topic } from '../../../ui/icons'
import { Button } from '../../../ui/kit/base/Button'
import { MobileCarousel } from '../../../ui/mobile/tabs/MobileCarousel'
import { type Candidates, type MentionedWord, type MentionSign, suggestMentions } from './mentions'

interface MentionButtonsProps {
  candidates: Candidates
  /** The one that is being written. */
  mention?: MentionedWord
  onBegin: (sign: MentionSign) => void
  onChoose: (mention: MentionedWord, name: string) => void
}

/**
 * The order of the keys is the order of the buttons.
 */
const glyphs: Record<MentionSign, { glyph: LucideIcon; name: string }> = {
  '@': { glyph: Mention, name: 'Mention somebody on Slack' },
  '+': { glyph: Add, name: 'Mention a member of the team' },
  '#': { glyph: Topic, name: 'Mention a Slack channel' },
}

/** Whom a note can mention: at first by kind, then by name. */
export function MentionButtons({ candidates, mention, onBegin, onChoose }: MentionButtonsProps) {
  // A sign without a list gets no button. An empty list would still get one, so askCandidates has
  // to leave those out.
  const signs = (Object.keys(glyphs) as MentionSign[]).filter((sign) => candidates[sign])
  return (
    <MobileCarousel className="NoteFixedFooter__suggestions" innerPadding={0}>
      {mention
        ? suggestMentions(mention, candidates).map((name) => (
            <Button
              key={name}
              importance="tertiary"
              className="NoteFixedFooter__suggestion"
              onClick={() => onChoose(mention, mention.sign + name)}
            >
              {mention.sign + name}
            </Button>
          ))
        : signs.map((sign) => (
            <Button
              key={sign}
              importance="tertiary"
              className="NoteFixedFooter__prefix"
              aria-label={glyphs[sign].name}
              iconStart={<Icon glyph={glyphs[sign].glyph} color="secondary" />}
              onClick={() => onBegin(sign)}
            />
          ))}
    </MobileCarousel>
  )
}
