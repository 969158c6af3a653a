import { getRequestListener } from '@hono/node-server'
import type {
  ConfigEnv,
  Connect,
  HtmlTagDescriptor,
  Plugin,
  PreviewServer,
  UserConfig,
  ViteDevServer,
} from 'vite'
import { createCloud } from './cloud/cloud.ts'
import { splashScreen } from './phone/splash-screen.ts'

/** Pages beside the app, for whoever works on it, by their address. */
const pages: Record<string, string> = {
  '/phone': '/local/phone/frame/index.html',
  '/kit': '/local/kit/index.html',
  '/wide': '/local/wide/index.html',
}

/**
 * Serves the local cloud beside the app and puts the phone's stand-ins into the host page.
 * `vite build --mode phone` leaves all of it out.
 */
export function localStandIns(): Plugin[] {
  const cloud = createCloud()
  const answer = getRequestListener(cloud.fetch, { overrideGlobalObjects: false })
  const middleware: Connect.NextHandleFunction = (request, response, next) => {
    const path = request.url?.split('?')[0] ?? '/'
    // Frames of posts must stand on an origin of their own or on the page's, not below a path.
    if (path.startsWith('/embed/')) request.url = `/cloud${request.url}`
    if (request.url?.startsWith('/cloud/')) return void answer(request, response)
    request.url = pages[path] ?? request.url
    next()
  }

  const serve = (server: ViteDevServer | PreviewServer) => {
    server.middlewares.use(middleware)
    const printUrls = server.printUrls.bind(server)
    server.printUrls = () => {
      printUrls()
      const address = server.resolvedUrls?.local[0]?.replace(/\/$/, '')
      for (const page of Object.keys(pages)) server.config.logger.info(`  ➜  Also:    ${address}${page}`)
    }
  }

  const apply = (_config: UserConfig, { mode }: ConfigEnv) => mode !== 'phone'
  return [
    {
      name: 'tandro-local-cloud',
      apply,
      configureServer: serve,
      configurePreviewServer: serve,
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
        handler: (_html, { path }) => {
          if (path === pages['/phone']) return []
          const standIns: HtmlTagDescriptor = {
            tag: 'script',
            attrs: { type: 'module', src: '/local/phone/main.ts' },
            injectTo: 'head',
          }
          return path === '/index.html' ? [standIns, splashScreen] : [standIns]
        },
      },
    },
    {
      name: 'tandro-local-pages',
      apply: (config, env) => env.command === 'build' && apply(config, env),
      // In a bundle of their own: what they share with the app would weigh on the app's first page.
      config: () => ({
        builder: {},
        environments: {
          pages: {
            consumer: 'client',
            build: {
              emptyOutDir: false,
              rolldownOptions: { input: Object.values(pages).map((page) => `.${page}`) },
            },
          },
        },
      }),
    },
  ]
}
