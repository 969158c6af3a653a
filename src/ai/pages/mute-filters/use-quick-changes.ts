import { useState } from 'react'
import type { MuteRule } from '../../mute-filters/rule-actions'

interface QuickChange {
  ruleId: string
  /** Missing when the rule goes. */
  active?: boolean
  /** The cloud has it, and the next lists will know of it. */
  isTaken?: boolean
}

/** What somebody changes in the lists shows before the cloud has answered, and comes back when it refuses. */
export function useQuickChanges(lists: object) {
  const [changes, setChanges] = useState<QuickChange[]>([])
  const [lastLists, setLastLists] = useState(lists)
  if (lists !== lastLists) {
    setLastLists(lists)
    setChanges(changes.filter(({ isTaken }) => !isTaken))
  }

  return {
    applyTo: (rules: readonly MuteRule[]) => rules.flatMap((rule) => applyChanges(rule, changes)),

    /** The request answers whether it went well. */
    async change(ruleId: string, active: boolean | undefined, request: Promise<boolean>) {
      const change = { ruleId, active }
      setChanges((last) => [...last, change])
      const isTaken = await request
      setChanges((last) =>
        last.flatMap((other) => (other !== change ? other : isTaken ? { ...change, isTaken } : [])),
      )
    },
  }
}

/** The rule as the last of its changes has made it. */
function applyChanges(rule: MuteRule, changes: readonly QuickChange[]): MuteRule | [] {
  const last = changes.findLast(({ ruleId }) => ruleId === rule.id)
  if (!last) return rule
  return last.active === undefined ? [] : { ...rule, active: last.active }
}
