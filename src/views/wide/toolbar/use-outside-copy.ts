import { useState } from 'react'
import { useServiceValue } from '../../../core/base/service-hooks'
import { openUrl } from '../../../core/shell/shell'
import type { ReadLaterIntegration } from '../../../model/account/integrations'
import { toWebAddress } from '../../../model/address/web-address'
import type { JSONEntry } from '../../../model/entry/entry'

/**
 * For a button that saves an article to another service. It asks where to save it there once the service is connected.
 * If the service already has a copy, the button opens that.
 */
export function useOutsideCopy(entry: JSONEntry, service: ReadLaterIntegration, setUpSharing: () => boolean) {
  const copy = useServiceValue('integrations', 'onDecorationChanged', () => entry.getDecoration(service))
  const [isOpen, setIsOpen] = useState(false)
  const hasCopy = copy !== undefined
  const onOpenChange = (willOpen: boolean) => {
    const address = toWebAddress(copy)
    if (!willOpen) setIsOpen(false)
    else if (address) void openUrl(address)
    else if (!hasCopy && setUpSharing()) setIsOpen(true)
  }
  return { hasCopy, isOpen, onOpenChange }
}
