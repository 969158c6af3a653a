import { type PaletteName, palettes } from './colours.ts'
import { drawPicture } from './picture.ts'
import { hash, pick } from './random.ts'
import { type SceneName, scenes } from './scenes.ts'

/** What suits a topic; any other word gets a scene of its own too. */
const topicsByScene: Partial<Record<SceneName, string>> = {
  hills: 'travel philosophy environment leadership oil moto automotive sport',
  city: 'architecture real-estate hospitality media dating cinema',
  still: 'design art retail decoration cooking food health pharma healthcare fitness',
  orbit: 'tech aerospace telecom data-science security smartphone',
  waves: 'music communication culture photography creativity',
  leaves: 'agriculture ecology crafts diy fashion history',
  tiles: 'programming gaming comics marketing advertising seo content-marketing',
  sheets: 'writing books education law finance economics private-equity management entrepreneurship',
}

/** These stand side by side, in another order in each language: no two share a scene or a palette. */
const featuredTopics: Record<string, [SceneName, PaletteName]> = {
  'tech-featured': ['orbit', 'slow-signal'],
  'security-featured': ['city', 'lantern-street'],
  'marketing-featured': ['waves', 'tidewright'],
  'business-featured': ['hills', 'copperfold'],
  // A language features business or economics.
  'economics-featured': ['hills', 'copperfold'],
  'design-featured': ['still', 'saltbox-kitchen'],
  'politics-featured': ['sheets', 'pallas-dispatch'],
  'science-featured': ['leaves', 'hedgerow-notes'],
  'comics-featured': ['tiles', 'ledgerline'],
}

/** The picture of a topic of the catalogue, by the name that the catalogue gives it. */
export function drawTopic(topic: string): string {
  const [scene, palette] = featuredTopics[topic] ?? chooseLook(topic)
  return drawPicture(scene, palette, topic)
}

function chooseLook(topic: string): [SceneName, PaletteName] {
  const names = Object.keys(scenes) as SceneName[]
  const scene = names.find((scene) => topicsByScene[scene]?.split(' ').includes(topic)) ?? pick(names, topic)
  const colours = Object.keys(palettes) as PaletteName[]
  // Neighbours in the catalogue should not share a palette, so the scene moves it on.
  const palette = colours[(hash(topic) + names.indexOf(scene)) % colours.length] ?? 'tidewright'
  return [scene, palette]
}
