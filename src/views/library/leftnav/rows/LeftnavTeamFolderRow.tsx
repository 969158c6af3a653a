import { useState } from 'react'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type FolderRowProps, LeftnavDraggableFolderRow } from './LeftnavDraggableFolderRow'

export function LeftnavTeamFolderRow({
  draggableType = LeftnavSectionKeys.teamCollections,
  ...props
}: FolderRowProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [question, setQuestion] = useState<'archive' | 'unfollow'>()
  const { id, label } = props.collection
  return (
    <>
      <LeftnavDraggableFolderRow
        {...props}
        draggableType={draggableType}
        onMoreClick={() => setIsMenuOpen(true)}
      />
      {isMenuOpen && (
        <LeftnavFolderMenu
          team
          collection={props.collection}
          onArchiveClick={() => setQuestion('archive')}
          onClose={() => setIsMenuOpen(false)}
          onDeleteClick={() => setQuestion('unfollow')}
        />
      )}
      {question === 'archive' && (
        <RowConfirmation
          title={`Archive ${label} feed`}
          description="Are you sure you want to archive this feed?"
          actionLabel="Archive"
          cancelLabel="No, Keep This Feed"
          action={() => corvane.service('enterprisecollections').askArchiveCollection(id)}
          success={`${label} successfully archived!`}
          failure={`Failed to archive ${label}.`}
          onClose={() => setQuestion(undefined)}
        />
      )}
      {question === 'unfollow' && (
        <RowConfirmation
          title={`Unfollow ${label} folder`}
          description="Are you sure you want to unfollow this folder?"
          actionLabel="Unfollow"
          cancelLabel="No, Keep Following This Folder"
          action={() => corvane.service('enterprisecollections').askUnsubscribeCollection(id)}
          success={`${label} has been unfollowed.`}
          failure={`Failed to unfollow ${label}.`}
          onClose={() => setQuestion(undefined)}
        />
      )}
    </>
  )
}
