/*
 * Guides the user from a new address to a named newsletter in a folder of their choice. The name
 * is saved by a rename request after a short rest in typing. Choosing a folder opens the
 * newsletter's page and takes the newsletter out of the uncategorized folder, where it was first
 * put. The two meet in a shared ref, because the removal has to wait for the rename that was
 * started last.
 */
import { type ReactNode, useId, useRef, useState } from 'react'
import { pageRoute } from '../../../../model/address/page-route'
import type { CollectionJson } from '../../../../model/library/collection'
import { getUncategorizedCategoryId } from '../../../../model/stream/stream-id'
import { sleep } from '../../../../model/time/sleep'
import { H3 } from '../../../../ui/kit/base/Heading'
import { Text } from '../../../../ui/kit/base/Text'
import { SearchInput } from '../../../../ui/kit/form/SearchInput'
import { MobileCopyField } from '../../../../ui/mobile/MobileCopyField'
import { FollowSourceButton } from '../../../../ui/mobile/source/FollowSourceButton'
import { useDisplayMode } from '../../../../ui/mobile/use-display'

export interface Newsletter {
  emailAddress: string
  feedId: string
}

export const UnnamedNewsletter = 'Unnamed newsletter'
/**
 * In ms. If "H" and "Ha" are typed 100 ms apart, two timers run. The first finds that the last
 * name is "Ha" and does nothing, and the second sends "Ha".
 */
const TYPING_REST = 300

/** Explains how to subscribe with the new address, and lets the user name the newsletter and choose its folder. */
export function NewsletterSteps({ emailAddress, feedId }: Newsletter) {
  const isPhone = useDisplayMode() === 'phone'
  const nameId = useId()
  const [name, setName] = useState('')
  // A ref, because the delayed callback in `type` must see the newest text, while `name` in its
  // closure is that of an older render.
  const lastName = useRef(name)
  // The latest rename, including the rest before it. It is undefined until something is typed, and
  // awaiting it then passes at once.
  const naming = useRef<Promise<void>>(undefined)

  function type(text: string) {
    setName(text)
    lastName.current = text
    // There is no cleanup, so that the last name is also saved when the user leaves the tab early.
    naming.current = sleep(TYPING_REST).then(() => {
      if (lastName.current === text) return askRename(feedId, text)
    })
  }

  function finish(_: string, { id, label }: CollectionJson) {
    corvane.service('toast').showMessage(`Newsletter added to ${label}`)
    void corvane.service('tabsManager').askOpenPage(pageRoute('subscription', feedId))
    const uncategorizedId = getUncategorizedCategoryId() ?? ''
    // When the uncategorized folder itself was chosen, removing the newsletter from it would leave
    // it in no folder.
    if (id !== uncategorizedId) void askRemove(uncategorizedId)
  }

  // `askRename` handles its own failures and those of the removal end in a toast, so a failed
  // rename doesn't stop the removal, and `finish` needn't wait for this promise.
  async function askRemove(folderId: string) {
    // A pending rename writes to all folders that held the newsletter, and would add it again to the one that it
    // leaves.
    await naming.current
    try {
      await corvane.service('personalcollections').askRemoveFeed(folderId, feedId)
    } catch (error) {
      corvane.service('toast').showError(error)
    }
  }

  return (
    <>
      <H3 tagName="h2" margin="none" className="DiscoverPageNewsletters__heading">
        Follow these 3 steps to get
        {isPhone ? <br /> : ' '}
        newsletters sent to your Tandro
      </H3>
      <Step
        number={1}
        description="Go to the newsletter website and subscribe using this Tandro email address."
      >
        <MobileCopyField value={emailAddress} />
      </Step>
      <Step number={2} description="Assign a name to this newsletter." descriptionId={nameId}>
        <SearchInput
          aria-labelledby={nameId}
          className="DiscoverPageNewsletters__name"
          placeholder='For example, "The Daily Pitch"'
          value={name}
          onChange={type}
        />
      </Step>
      <Step number={3} description="Add this newsletter to one of your Tandro folders.">
        <FollowSourceButton
          feedId={feedId}
          feedTitle={name.trim()}
          hideIcons
          importance="primary"
          label="Choose Folder"
          onSourceFollowed={finish}
          singleSelection
        />
      </Step>
    </>
  )
}

interface StepProps {
  children: ReactNode
  description: string
  /**
   * Set on the element of the description, so that a field can point to it with `aria-labelledby`,
   * as the name field in step 2 does.
   */
  descriptionId?: string
  number: number
}

function Step({ children, description, descriptionId, number }: StepProps) {
  return (
    <div className="DiscoverPageNewsletters__step">
      <div className="DiscoverPageNewsletters__number">{number}</div>
      <div className="DiscoverPageNewsletters__details">
        <Text size="02" color="tertiary" id={descriptionId} className="DiscoverPageNewsletters__description">
          {description}
        </Text>
        {children}
      </div>
    </div>
  )
}

async function askRename(feedId: string, name: string) {
  try {
    // A name of spaces only is trimmed to nothing and saved as the placeholder, so clearing the
    // field brings "Unnamed newsletter" back.
    await corvane.service('feeds').askRenameFeed(feedId, name.trim() || UnnamedNewsletter)
  } catch (error) {
    console.error('a newsletter keeps its old name', error)
    corvane.service('toast').showError('Failed to update feed title')
  }
}
