/*
 * Hands quoted posts to their networks' embeds, dark when the app's theme is black.
 */
import { createBlueskyEmbed } from '../../../model/share/bluesky-embed'

/** Lets social networks draw the posts that an article quotes. */
export function embedPosts(body: HTMLElement) {
  // One `try` spans both loops: an error ends the work for all later posts, but is only logged and
  // never reaches the caller.
  try {
    const colorMode = corvane.service('mobileTheme').getTheme() === 'black' ? 'dark' : undefined
    for (const post of body.querySelectorAll<HTMLElement>('.twitter-tweet')) {
      if (colorMode) post.dataset.theme = colorMode
      globalThis.twttr?.widgets?.load(post)
    }
    for (const post of body.querySelectorAll<HTMLElement>('[data-bluesky-uri]')) {
      post.replaceWith(createBlueskyEmbed(post.dataset.blueskyUri ?? '', colorMode))
    }
  } catch (error) {
    const { name, message } = error as Error
    console.error(`[control entry] failed to transform tweets:${name} -- ${message}`)
  }
}
