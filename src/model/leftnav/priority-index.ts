/** Priorities by id, in their order, and how many carry each label. */
export function indexPriorities<Priority extends { id: string; label: string }>(ranked: readonly Priority[]) {
  const countByLabel = new Map<string, number>()
  for (const { label } of ranked) countByLabel.set(label, (countByLabel.get(label) ?? 0) + 1)
  return {
    countByLabel,
    priorities: new Map(ranked.map((priority) => [priority.id, priority])),
    priorityOrder: ranked.map(({ id }) => id),
  }
}
