import { useState } from 'react'
import type { MuteRule } from '../../mute-filters/rule-actions'

interface QuickChange {
  ruleId: string
  /** Missing when the rule is deleted. */
  active?: boolean
  /** The cloud has accepted the change, so the next lists will contain it. */
  isTaken?: boolean
}

/** Shows changes in the lists before the cloud has answered, and takes them back when it refuses. */
export function useQuickChanges(lists: object) {
  const [changes, setChanges] = useState<QuickChange[]>([])
  const [lastLists, setLastLists] = useState(lists)
  if (lists !== lastLists) {
    setLastLists(lists)
    setChanges(changes.filter(({ isTaken }) => !isTaken))
  }

  return {
    applyTo: (rules: readonly MuteRule[]) => rules.flatMap((rule) => applyChanges(rule, changes)),

    /** `request` resolves to whether the change has succeeded. */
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

/** Returns an empty list, for `flatMap`, when the rule is being deleted. */
function applyChanges(rule: MuteRule, changes: readonly QuickChange[]): MuteRule | [] {
  const last = changes.findLast(({ ruleId }) => ruleId === rule.id)
  if (!last) return rule
  return last.active === undefined ? [] : { ...rule, active: last.active }
}
