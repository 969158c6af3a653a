/** Stands in for every page that is not written yet. */
export function UnbuiltPage() {
  return <p>This page is not built yet.</p>
}
