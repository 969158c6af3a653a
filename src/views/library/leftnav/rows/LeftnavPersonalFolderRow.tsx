import { useState } from 'react'
import { LeftnavSectionKeys } from '../../../../model/leftnav/section-keys'
import { LeftnavFolderMenu } from '../menus/LeftnavFolderMenu'
import { RowConfirmation } from '../menus/RowConfirmation'
import { type FolderRowProps, LeftnavDraggableFolderRow } from './LeftnavDraggableFolderRow'

export function LeftnavPersonalFolderRow({
  draggableType = LeftnavSectionKeys.personalCollections,
  ...props
}: FolderRowProps) {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)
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
          collection={props.collection}
          onClose={() => setIsMenuOpen(false)}
          onDeleteClick={() => setIsDeleting(true)}
        />
      )}
      {isDeleting && (
        <RowConfirmation
          title={`Delete ${label} folder`}
          description="Are you sure you want to delete this folder? This action cannot be undone."
          actionLabel="Delete"
          cancelLabel="No, Keep This Folder"
          action={() => corvane.service('personalcollections').askDeleteCollection(id)}
          success={`${label} has been deleted.`}
          failure={`Failed to delete ${label}.`}
          onClose={() => setIsDeleting(false)}
        />
      )}
    </>
  )
}
