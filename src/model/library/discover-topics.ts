/**
 * Holds the topic slugs to explore, one list for each language code, written as a single string
 * that `words` splits when the module loads. Only `en` is sure to exist; a lookup by any other
 * code may give undefined, so the caller has to fall back to `en`.
 */
interface TopicSlugs {
  /** For every language without topics of its own. */
  en: string[]
  [language: string]: string[] | undefined
}

/** Topics to explore, by the language of the interface. */
export const DiscoverTopicSlugs: TopicSlugs = {
  en: words(
    'tech marketing design business food news fashion startups photography gaming baking diy beauty comics cars culture seo education science finance cinema travel youtube vimeo',
  ),
  de: words(
    'tech news kultur marketing wirtschaft sport automobil architektur design photography food diy fashion kino',
  ),
  es: words('tecnologia moda videojuegos gastronomia decoracion diseno cine turismo marketing ciencia'),
  fr: words(
    'technologie design decoration bd photographie finance politique actualites international automobile mode cuisine cinema',
  ),
  it: words('tecnologia design cucina economia gossip tendenze scienza marketing fumetti viaggi cinema'),
  ja: words('lifehack xin-wen business game camera web fashion liao-li make sports ying-hua youtube travel'),
  ko: words('it news business game photography design fashion yori diy sports yeonghwa youtube science'),
}

/**
 * Must stay a function declaration: the table above calls it before this line is reached, which
 * works only because declarations are hoisted. Each single space separates, so a doubled space
 * would add an empty slug, and a slug of several words needs hyphens, as in `xin-wen`.
 */
function words(text: string): string[] {
  return text.split(' ')
}
