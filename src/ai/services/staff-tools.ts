import { settings } from '../../core/base/settings'

/** An address on the host of those who teach the AI. Only builds for them know it; others don't offer its tools. */
export function staffUrl(path: string): string {
  if (!settings.aiStaffBase) throw new Error('This build has no tools for teaching the AI')
  return `${settings.aiStaffBase}${path}`
}
