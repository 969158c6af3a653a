import { getRequestListener } from '@hono/node-server'
import type { Connect, Plugin } from 'vite'
import { createCloud } from './cloud/cloud.ts'

/**
 * Serves the local cloud beside the app and puts the phone's stand-ins into the host page.
 * `vite build --mode phone` leaves all of it out.
 */
export function localStandIns(): Plugin[] {
  const cloud = createCloud()
  const answer = getRequestListener(cloud.fetch, { overrideGlobalObjects: false })
  const middleware: Connect.NextHandleFunction = (request, response, next) =>
    request.url?.startsWith('/cloud/') ? void answer(request, response) : next()

  const apply: Plugin['apply'] = (_config, { mode }) => mode !== 'phone'
  return [
    {
      name: 'tandro-local-cloud',
      apply,
      configureServer: (server) => void server.middlewares.use(middleware),
      configurePreviewServer: (server) => void server.middlewares.use(middleware),
      // After the bundler has looked at the page: this script is made anew at every start of the cloud.
      transformIndexHtml: {
        order: 'post',
        handler: () => [
          { tag: 'script', attrs: { src: '/cloud/local/settings.js' }, injectTo: 'head-prepend' },
        ],
      },
    },
    {
      name: 'tandro-local-phone',
      apply,
      // Before the bundler has looked at the page, or it would leave this script out of the build.
      transformIndexHtml: {
        order: 'pre',
        handler: () => [
          { tag: 'script', attrs: { type: 'module', src: '/local/phone/main.ts' }, injectTo: 'head' },
        ],
      },
    },
  ]
}
