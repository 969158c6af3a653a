import { createBlueskyEmbed } from '../../../model/share/bluesky-embed'
import { deferFrame } from './allowed-frames'

/** Makes room for the posts that an article quotes. Their networks draw them. */
export function embedPosts(article: ParentNode) {
  const colorMode = corvane.service('mobileTheme').getTheme() === 'black' ? 'dark' : undefined
  for (const post of article.querySelectorAll<HTMLElement>('.twitter-tweet')) {
    if (colorMode) post.dataset.theme = colorMode
  }
  for (const post of article.querySelectorAll<HTMLElement>('[data-bluesky-uri]')) {
    const embed = createBlueskyEmbed(post.dataset.blueskyUri ?? '', colorMode)
    if (!embed) continue
    for (const frame of embed.querySelectorAll('iframe')) deferFrame(frame)
    post.replaceWith(embed)
  }
}

/** To be called when they are in the page. Without the network's script they stay quotations. */
export function drawTweets(article: ParentNode) {
  for (const post of article.querySelectorAll<HTMLElement>('.twitter-tweet')) {
    globalThis.twttr?.ready?.(() => {
      try {
        globalThis.twttr?.widgets?.load(post)
      } catch (error) {
        console.error('[control entry] failed to transform tweets:', error)
      }
    })
  }
}
