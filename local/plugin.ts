import { getRequestListener } from '@hono/node-server'
import type { Connect, Plugin } from 'vite'
import { createCloud } from './cloud/cloud.ts'

/**
 * Serves the local cloud beside the app and puts the phone's stand-ins into the host page.
 * `vite build --mode phone` leaves all of it out.
 */
export function localStandIns(): Plugin {
  const cloud = createCloud()
  const answer = getRequestListener(cloud.fetch, { overrideGlobalObjects: false })
  const middleware: Connect.NextHandleFunction = (request, response, next) =>
    request.url?.startsWith('/cloud/') ? void answer(request, response) : next()

  return {
    name: 'tandro-local',
    apply: (_config, { mode }) => mode !== 'phone',
    configureServer: (server) => void server.middlewares.use(middleware),
    configurePreviewServer: (server) => void server.middlewares.use(middleware),
    transformIndexHtml: {
      order: 'pre',
      handler: () => [
        { tag: 'script', attrs: { src: '/cloud/local/settings.js' }, injectTo: 'head-prepend' },
        { tag: 'script', attrs: { type: 'module', src: '/local/phone/main.ts' }, injectTo: 'head' },
      ],
    },
  }
}
