import type { SheetKind } from '../../model/address/sheet-kinds'
import { encodeSidePeek } from '../../model/address/side-peek'
import { getInsightCardKind, type InsightCardKind } from '../../model/ai/insight-card'
import { webRouter } from './web-router'

interface CardLink {
  /** The thing that the card is about. */
  id: string
  /** From where it is opened. */
  entryPoint: string
  extraParameters?: Record<string, unknown>
}

const sheetKinds: Readonly<Record<InsightCardKind, SheetKind>> = {
  cve: 'cve',
  cyberAttack: 'cyberAttack',
  ioc: 'ioc',
  malware: 'malware',
  org: 'company',
  threatActor: 'threatActor',
  trend: 'trend',
}

/** Cards are side panels, so this fails as long as there are none; views leave out the button. */
export async function openInsightCard(
  { id, entryPoint, extraParameters }: CardLink,
  kind = getInsightCardKind(id),
): Promise<void> {
  if (!kind) throw new Error('unsupported entity')
  const s = encodeSidePeek(sheetKinds[kind], { id })
  const search = (current: Record<string, unknown>) => ({ ...current, s })
  webRouter.navigate({ to: '.', search, state: { entryPoint, ...extraParameters } })
}
