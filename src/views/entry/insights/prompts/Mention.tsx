/*
 * Shows one passage of an article with a menu that appears on hover. Copying works on the text
 * alone, while a report needs an account and sends the passage together with its article and
 * topic. The outcome of a report is told in a toast, and the passage itself stays as it is.
 */
import { askSignup } from '../../../../auth/ask-signup'
import { copyToClipboardWithToast } from '../../../../core/device/copy-with-toast'
import { Copy, Icon, Options, Report } from '../../../../ui/icons'
import { Text } from '../../../../ui/kit/base/Text'
import { HoverGroup, HoverReveal } from '../../../../ui/kit/display/HoverGroup'
import { StatefulDropdownButton } from '../../../../ui/kit/menu/DropdownButton'
import { Menu } from '../../../../ui/kit/menu/Menu'
import { MenuItem } from '../../../../ui/kit/menu/MenuItem'

/**
 * The two ids serve the report; drawing and copying need just the text.
 */
interface MentionProps {
  entryId: string
  topicId: string
  mentionText: string
}

/** A passage, which can be copied, and reported where it is about something else. */
export function Mention({ entryId, mentionText, topicId }: MentionProps) {
  // Handles its own failures from the request, because the menu item drops the promise with `void`
  // and nobody else would hear of them.
  const reportMistake = async () => {
    // The account is looked up at the press, not when the passage is drawn, so the menu item is
    // there for everybody. Without an account nothing is sent.
    if (!corvane.getUserId()) return askSignup()
    const toast = corvane.service('toast')
    try {
      // The passage is identified by its words as shown, which in a translated list are the
      // translated ones.
      await corvane.service('ixo').askReportMentionMistake(entryId, mentionText, topicId)
      toast.showMessage('Feedback collected')
    } catch (error) {
      console.warn('Failed to submit feedback', error)
      toast.showError(error)
    }
  }
  return (
    <HoverGroup>
      <li>
        <Text size="02" color="primary">
          {mentionText}
        </Text>
        <HoverReveal>
          <StatefulDropdownButton
            align="right"
            aria-label="More"
            className="Mention__menu"
            iconStart={<Icon glyph={Options} color="secondary" />}
            importance="tertiary"
            size="small"
            menu={
              <Menu>
                <MenuItem
                  label="Copy"
                  visual={<Icon glyph={Copy} color="secondary" />}
                  onClick={() => void copyToClipboardWithToast(mentionText)}
                />
                <MenuItem
                  label="Report Mistake"
                  visual={<Icon glyph={Report} color="secondary" />}
                  onClick={() => void reportMistake()}
                />
              </Menu>
            }
          />
        </HoverReveal>
      </li>
    </HoverGroup>
  )
}
