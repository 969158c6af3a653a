/*
 * Draws a dropdown button whose menu lets the user pick a folder for a source or create one. The
 * menu has three views: a waiting notice, the form for a new folder, and the picker with a footer
 * button that leads to the form. Text typed in the picker is copied to `filter`, so a search
 * without a result can become the name of the new folder. Both the picker and the form end in
 * `onSelect`, which decides what choosing a folder does.
 */
import { useState } from 'react'
import type { CollectionJson } from '../../../../model/library/collection'
import { Add, Icon } from '../../../../ui/icons'
import { BaseText } from '../../../../ui/kit/base/BaseText'
import { DropdownButton, type DropdownButtonProps } from '../../../../ui/kit/menu/DropdownButton'
import { MenuFooterButton } from '../../../../ui/kit/menu/MenuFooterButton'
import { EmptyStateWithActions } from '../../../../ui/mobile/page/EmptyStateWithActions'
import './CollectionButton.css'
import { CollectionPicker } from './CollectionPicker'
import { CreateCollectionMenu } from './CreateCollectionMenu'

interface CollectionMenuProps {
  collectionNameSuggestions?: string[]
  feedId: string
  /** The cloud is searching for the first articles about a keyword, which takes a while. */
  isGoogleFeedLoading?: boolean
  /**
   * If this returns a promise, the form waits for it before it gives way to the picker.
   */
  onSelect: (folder: CollectionJson) => Promise<void> | void
}

interface CollectionButtonProps
  extends CollectionMenuProps,
    Pick<
      DropdownButtonProps,
      | 'align'
      | 'aria-label'
      | 'className'
      | 'color'
      | 'disabled'
      | 'iconStart'
      | 'importance'
      | 'isOpen'
      | 'onOpenChange'
      | 'size'
    > {
  /** Replaces the label while the mouse is over the button. */
  hoverLabel?: string
  isLoading?: boolean
  label: string
}

/** Opens a menu of the folders to which the source can be added. */
export function CollectionButton({
  collectionNameSuggestions,
  feedId,
  hoverLabel,
  isGoogleFeedLoading,
  isLoading = false,
  label,
  onSelect,
  ...button
}: CollectionButtonProps) {
  // Only set for a mouse: a touch enters the button too, and the label would change under the
  // finger.
  const [isHovered, setIsHovered] = useState(false)
  return (
    <DropdownButton
      align="right"
      size="medium"
      {...button}
      dropDownArrow
      label={(isHovered && hoverLabel) || label}
      loading={isLoading}
      menu={
        <CollectionMenu
          collectionNameSuggestions={collectionNameSuggestions}
          feedId={feedId}
          isGoogleFeedLoading={isGoogleFeedLoading}
          onSelect={onSelect}
        />
      }
      onPointerEnter={({ pointerType }) => setIsHovered(pointerType === 'mouse')}
      onPointerLeave={() => setIsHovered(false)}
    />
  )
}

/** A component of its own, so that its state is reset each time it opens. */
function CollectionMenu({
  collectionNameSuggestions,
  feedId,
  isGoogleFeedLoading,
  onSelect,
}: CollectionMenuProps) {
  const [filter, setFilter] = useState('')
  const [isCreating, setIsCreating] = useState(false)
  const leaveForm = () => {
    setIsCreating(false)
    // The picker mounts again with an empty search field and reports text only when it changes.
    // Without this, the next new folder would start with the old name.
    setFilter('')
  }
  // Checked first, so the notice replaces the picker and the form alike for as long as the source
  // is loading.
  if (isGoogleFeedLoading) {
    return (
      <EmptyStateWithActions
        className="CollectionButton__waiting"
        size="small"
        description="Loading Google News source..."
        illustration="/images/illustrations/ixo-reading-day.svg"
        illustrationDark="/images/illustrations/ixo-reading-night.svg"
        imageAlt=""
      />
    )
  }
  if (isCreating) {
    return (
      <CreateCollectionMenu
        initialName={filter}
        nameSuggestions={collectionNameSuggestions}
        onCancel={leaveForm}
        onSubmit={async (folder) => {
          // The form is left only after the folder was handled. If `onSelect` rejects, the form
          // stays open with its text and reports the error.
          await onSelect(folder)
          leaveForm()
        }}
      />
    )
  }
  return (
    <>
      <CollectionPicker feedId={feedId} onFilterChange={setFilter} onSelect={onSelect} />
      <MenuFooterButton onClick={() => setIsCreating(true)}>
        <Icon glyph={Add} color="accent" />
        <BaseText tagName="span" color="accent">
          New Folder
        </BaseText>
      </MenuFooterButton>
    </>
  )
}
