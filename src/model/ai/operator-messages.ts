/** Shown in place of the found topics when the user types " AND ", " OR " or " NOT ". */
export const operatorMessages = {
  AND: 'The AND operator is not supported in Mute Filters.',
  NOT: 'Create a Priority instead of using the NOT operator.',
  OR: 'Create separate Mute Filters instead of using the OR operator.',
  multiple: 'Combinations of AND, OR, NOT are not supported.',
  priorities:
    'AND, OR, and NOT operators are not supported in AI Models. Click the plus to model operators by adding parts and layers.',
} as const
