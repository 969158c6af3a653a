import { Hono } from 'hono'

/** The cloud API over seeded worlds, below `/cloud/`. */
export function createCloud(): Hono {
  const cloud = new Hono({ strict: false }).basePath('/cloud')
  cloud.get('/local/settings.js', (context) =>
    context.body(`globalThis.tandroSettings = { cloudBase: '/cloud', authBase: '/cloud' }`, 200, {
      'Content-Type': 'text/javascript',
    }),
  )
  return cloud
}
