export {}

declare global {
  /** What the shell's plug-ins find when the app runs in a browser, by plug-in name. */
  var standIns: Record<string, unknown> | undefined
}

globalThis.standIns = {}
