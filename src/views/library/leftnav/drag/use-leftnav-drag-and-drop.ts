/*
 * Ties a row's element to the drag registry for as long as the row is mounted.
 */
import { type RefObject, useEffect } from 'react'
import { type DragRow, registerDragRow } from './drag-rows'

/**
 * The two flags are required in a DragRow but optional here; the hook fills in false, so a row can
 * be dragged and dropped on unless told otherwise.
 */
interface DragAndDropOptions
  extends Omit<DragRow, 'isDisabled' | 'isDropDisabled'>,
    Partial<Pick<DragRow, 'isDisabled' | 'isDropDisabled'>> {
  elementRef: RefObject<Element | null>
}

/** Lets a row be dragged by its handle, and take what is dropped on it. */
export function useLeftnavDragAndDrop({
  collectionId,
  elementRef,
  id,
  isDisabled = false,
  isDropDisabled = false,
  setEdge,
  setIsFeedDraggedOver,
  type,
}: DragAndDropOptions) {
  // Any changed value registers the row anew. Setters created afresh on each render would do so
  // every time, so callers should keep them stable.
  useEffect(() => {
    if (!elementRef.current) {
      console.warn(`Drag element is not defined for ${id}`)
      return
    }
    // What registration returns goes to React as the effect's cleanup, run before the next
    // registration and on unmount.
    return registerDragRow(elementRef.current, {
      collectionId,
      id,
      isDisabled,
      isDropDisabled,
      setEdge,
      setIsFeedDraggedOver,
      type,
    })
  }, [collectionId, elementRef, id, isDisabled, isDropDisabled, setEdge, setIsFeedDraggedOver, type])
}
