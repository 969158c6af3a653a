import { htmlToText } from '../text/html-text'

/** The authors as the feed names them, without the addresses that many feeds write beside the names. */
export function readAuthors(html: string | undefined): string {
  return htmlToText(html)
    .replace(/(?<![^\s,])[^\s(),@]+@[^\s(),@]+ ?\(((?:[^()]|\([^()]*\))+)\)/g, '$1')
    .replace(/ ?<[^\s<>@]+@[^\s<>@]+>| \([^\s()@]+@[^\s()@]+\)/g, '')
    .trim()
}
