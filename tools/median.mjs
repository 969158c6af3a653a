/**
 * Sorts a copy and takes the upper middle: 4, 1, 3, 2 gives 3.
 */
export function findMedian(figures) {
  return figures.toSorted((one, other) => one - other)[Math.floor(figures.length / 2)]
}
