/** Pages ask by this name for a popover that keeps the close key from the drawer and the page below. Every one does. */
export { Popover as CloseShortcutPopover } from '../kit/overlay/Popover'
