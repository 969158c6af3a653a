/** The logo as markup, for where there is no React: before the app starts and after it has left. */
export function drawLogo(bar: string, ribbon: string): string {
  return `<svg viewBox="0 0 32 32" aria-hidden="true">
  <path fill="${bar}" d="M4 5.5A1.5 1.5 0 0 1 5.5 4h21A1.5 1.5 0 0 1 28 5.5V13a1 1 0 0 1-1.95.3C25.3 10.8 24 9.5 21.5 9.5h-11C8 9.5 6.7 10.8 5.95 13.3A1 1 0 0 1 4 13Z" />
  <path fill="${ribbon}" d="M11.5 4h9v23.2a.8.8 0 0 1-1.3.6L16 25.3l-3.2 2.5a.8.8 0 0 1-1.3-.6Z" />
</svg>`
}
