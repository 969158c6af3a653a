import { readFile } from 'node:fs/promises'
import { type Context, Hono } from 'hono'
import { html } from 'hono/html'
import type { CloudEnv } from '../caller.ts'
import { makeDocument } from '../media/document.ts'
import { makeSound } from '../media/sound.ts'

const report = makeDocument([
  'Annual report of the harbour office\nTwo hundred and eleven ships called at Corrie this year, nine more than last year. Three of them had not meant to.\nThe new sea wall has given way eleven times, each time on purpose, and has been put back by the tide.\nThe crane on the north quay is fifty years old. It has asked for nothing but grease.',
  'What it cost\nMost of the money went into the dredging of the outer basin. The rest went into rope.\nThe harbour office thanks the anglers, who have counted the boats at night, and the cat of the island ferry, who has counted the mice.',
])

const minutes = makeDocument([
  'Minutes of the pier committee\nPresent were eleven people and, from half past nine, a dog. The last minutes were approved.\nThe pier will be rebuilt in oak, not in concrete. Two members had asked for a café at its end; it was agreed that a bench will do.\nThe chair thanked everybody for being brief. The next meeting will be on the pier, weather permitting.',
])

/** Sounds, films, documents and frames, as outside services would serve them. */
export const media = new Hono<CloudEnv>()
  .get('/media/ferry.webm', async (context) => {
    return serve(context, await readFile(new URL('../media/ferry.webm', import.meta.url)), 'video/webm')
  })
  .get('/media/foghorn.wav', (context) => serve(context, makeSound(), 'audio/wav'))
  .get('/media/report.pdf', (context) => serve(context, report, 'application/pdf'))
  /** What a team has uploaded, by the id of the file that an article names. */
  .get('/media/files/minutes', (context) => serve(context, minutes, 'application/pdf'))
  /** Fetches nothing: whatever the address, it is the same document. */
  .get('/edge-proxy/pdf', (context) => serve(context, report, 'application/pdf'))
  /** A player in a frame, as film services give away. */
  .get('/player/embed/:film', (context) =>
    context.html(
      html`<!doctype html><meta charset="utf-8"><title>Film</title><style>body{margin:0;background:#17454d}video{display:block;width:100vw;height:100vh}</style><video src="/cloud/media/ferry.webm" controls playsinline loop></video>`,
    ),
  )
  /** A post in a frame, which tells the page around it how high it is. */
  .get('/embed/:post{.+}', (context) => {
    const isDark = context.req.query('colorMode') === 'dark'
    return context.html(
      html`<!doctype html><meta charset="utf-8"><title>Post</title><style>body{margin:0;padding:16px;font:16px/1.5 sans-serif;background:${isDark ? '#161e27' : '#fff'};color:${isDark ? '#fff' : '#0b0f14'}}</style><p><b>Wilma Ashby</b> @wilma.example</p><p>I went up on the roof of the gym again. Two years on, and still white, apart from the pigeons.</p><script>parent.postMessage({ id: new URLSearchParams(location.search).get('id'), height: document.documentElement.scrollHeight }, '*')</script>`,
    )
  })

/** Players ask for parts, to start in the middle. */
function serve(context: Context, file: Buffer, type: string) {
  const headers = { 'Content-Type': type, 'Accept-Ranges': 'bytes' }
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(context.req.header('Range') ?? '') ?? []
  const bytes = new Uint8Array(file)
  if (from === undefined || Number(from) >= bytes.length) return context.body(bytes, 200, headers)
  const last = Math.min(Number(to || bytes.length), bytes.length - 1)
  const range = `bytes ${from}-${last}/${bytes.length}`
  return context.body(bytes.slice(Number(from), last + 1), 206, { ...headers, 'Content-Range': range })
}
