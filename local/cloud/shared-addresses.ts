import { escapeHtml } from './articles/article-markup.ts'
import type { Entry } from './articles/entry-seeds.ts'
import type { World } from './world.ts'

/**
 * The article at a web address: one that the world knows, else a new one that says no more than the address does.
 * Nothing is fetched.
 */
export function shareAddress(world: World, address: string): Entry | undefined {
  if (!/^https?:/i.test(address) || !URL.canParse(address)) return undefined
  const { href, hostname, origin, pathname } = new URL(address)
  for (const entry of world.entries.values()) {
    if (entry.alternate?.some((link) => link.href === address || link.href === href)) return entry
  }
  const site = hostname.replace(/^www\./, '')
  const now = Date.now()
  const entry: Entry = {
    id: `shared/${Buffer.from(href).toString('base64url')}+1:0=`,
    title: escapeHtml(titleIn(pathname) ?? site),
    language: 'en',
    origin: { title: site, htmlUrl: origin },
    alternate: [{ href, type: 'text/html' }],
    summary: { content: escapeHtml(`A page of ${site}.`), direction: 'ltr' },
    published: now,
    crawled: now,
  }
  world.entries.set(entry.id, entry)
  return entry
}

/** "the-slowest-race.html" is called "The slowest race". */
function titleIn(path: string): string | undefined {
  const name = path.split('/').findLast((part) => /[a-z]{3}/i.test(part))
  if (!name) return undefined
  const words = decode(name)
    .replace(/\.\w+$/, '')
    .replace(/[-_+]+/g, ' ')
    .trim()
  return words.charAt(0).toUpperCase() + words.slice(1)
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
