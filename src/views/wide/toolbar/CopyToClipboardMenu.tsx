/*
 * Offers an article in several forms and copies the chosen one to the clipboard. The forms come
 * from `listCopyForms`, either as a plain string or as a pair of HTML and text, and `copy` picks
 * the way that fits.
 */
import { useState } from 'react'
import { copyToClipboardWithToast, tellWhetherCopied } from '../../../core/device/copy-with-toast'
import type { JSONEntry } from '../../../model/entry/entry'
import { Copy } from '../../../ui/icons'
import { DropdownMenu } from '../../../ui/kit/menu/DropdownMenu'
import { listCopyForms, type RichText } from './copy-forms'
import { ShareBarButton } from './ShareBarButton'
import { ShareMenuItem } from './ShareMenuItem'

/** Copies an article in the formats that our staff need. */
export function CopyToClipboardMenu({ entry }: { entry: JSONEntry }) {
  const [isOpen, setIsOpen] = useState(false)
  // Both ways resolve to whether the copy succeeded.
  const copy = async (content: string | RichText) => {
    const isCopied =
      typeof content === 'string'
        ? await copyToClipboardWithToast(content)
        : await tellWhetherCopied(copyRichText(content))
    // After a failure the menu stays open, so that the user can try again. This is why the rows
    // themselves have `closeOnClick` off.
    if (isCopied) setIsOpen(false)
  }
  return (
    <DropdownMenu
      align="end"
      caret
      minWidth={250}
      open={isOpen}
      onOpenChange={setIsOpen}
      tooltipContent="Copy to clipboard"
      trigger={<ShareBarButton glyph={Copy} label="Copy to clipboard" />}
    >
      {listCopyForms(entry).map(([label, content]) => (
        <ShareMenuItem
          key={label}
          closeOnClick={false}
          glyph={Copy}
          label={label}
          onClick={() => void copy(content)}
        />
      ))}
    </DropdownMenu>
  )
}

/**
 * Puts both versions into one clipboard item, so the program that pastes can take the formatted or
 * the plain one.
 */
async function copyRichText({ html, text }: RichText) {
  // Makes an object with one entry, keyed by its type, for the spread below.
  const form = (type: string, content: string) => ({ [type]: new Blob([content], { type }) })
  const item = new ClipboardItem({ ...form('text/html', html), ...form('text/plain', text) })
  await navigator.clipboard.write([item])
}
