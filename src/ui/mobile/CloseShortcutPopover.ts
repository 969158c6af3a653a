/** A popover that keeps the close key from the drawer and the page below. By now every popover does. */
export { Popover as CloseShortcutPopover } from '../kit/overlay/Popover'
