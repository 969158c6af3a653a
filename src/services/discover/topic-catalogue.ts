/*
 * Holds the fixed catalogue of topics and builds it from short rows when the module loads. Each
 * row goes through createTopic, and `featured` or `list` wraps the topics of one section. Discover
 * looks up a catalogue by a key such as "mobile-en", asks the cloud for a record for each topic
 * key, and lays the topics over copies of those records. It imports the values here only when a
 * catalogue is first needed, and otherwise just the types. The builders are function declarations
 * below the catalogue: they are hoisted, whereas arrow functions in constants would not be ready
 * yet when the catalogue is built.
 */
import type { FeedJson } from '../../model/library/feed'

/** A group of topics under one heading. */
export interface TopicSection {
  /**
   * The heading, which is not translated here: the German and Japanese catalogues have "Explore
   * the Web", too. It plays no part in the request to the cloud.
   */
  section: string
  /**
   * The same language that starts the keys of the section's topics. It is passed with each section
   * and not taken from the catalogue's key, so a new catalogue has to name it in each call.
   */
  language: string
  /**
   * Follows from the builder: `featured` gives cards, `list` gives a list.
   */
  layout: 'cards' | 'list'
  /**
   * In the order of the rows, which Discover keeps when it adds the records. The number is free:
   * the Chinese featured section has six topics where the English one has eight. A topic may also
   * be in several sections of a catalogue, as "en:tech" is under both Featured and Industries.
   */
  topics: Topic[]
}

/**
 * One topic as it is written in the catalogue, and later with what the cloud knows of it. Discover
 * spreads the record first and the topic over it, so label, id, key and picture from here win over
 * fields of the same name in the record. The objects of the catalogue itself are not changed by
 * that, because Discover makes new ones.
 */
export interface Topic {
  /**
   * The text in the catalogue's language, free to change without effect on the key or the picture.
   */
  label: string
  /**
   * Often a word of the topic's own language, and not always close to the label: "Literatur" has
   * the id "bucher". It has to be kept exactly, accents and blanks included, because it goes into
   * the key. Changing it asks the cloud for another topic.
   */
  topicId: string
  /** The language and the id: by this the cloud knows it. */
  key: string
  /** The name of its picture, which travels with the app. */
  visual: string
  /** Its leading source, once the cloud has told it. */
  featured?: FeedJson
}

/** A label, an id, and the theme of the picture where it is not the id. */
type TopicRow = [label: string, topicId: string, theme?: string]

/**
 * Shared by "mobile-en" and "web-en". Both calls of `featured` read these rows but make their own
 * topics, so the two catalogues have no topic object in common.
 */
const featuredInEnglish: TopicRow[] = [
  ['Tech', 'tech'],
  ['Cybersecurity', 'security'],
  ['Marketing', 'marketing'],
  ['Business', 'business'],
  ['Design', 'design'],
  ['Politics', 'politics'],
  ['Science', 'science'],
  ['Comics', 'comics'],
]

/** What there is to explore, by platform and language. Run `tools/draw-pictures.mjs` after adding a theme. */
export const topicCatalogue: Partial<Record<string, TopicSection[]>> = {
  'mobile-de': [
    featured('de', [
      ['Tech', 'tech'],
      ['Design', 'design'],
      ['Marketing', 'marketing'],
      ['Wirtschaft', 'wirtschaft', 'economics'],
      ['Wissenschaft', 'wissenschaft', 'science'],
      ['Politik', 'politik', 'politics'],
      ['IT-Sicherheit', 'security'],
      ['Comics', 'comics'],
    ]),
    list('Explore the Web', 'de', [
      ['Sport', 'sport'],
      ['Fotografie', 'photography'],
      ['Kultur', 'kultur', 'culture'],
      ['Finanzen', 'finanzen', 'finance'],
      ['Reisen', 'reisen', 'travel'],
      ['Fashion', 'fashion'],
      ['Recht', 'recht', 'law'],
      ['Architektur', 'architektur', 'architecture'],
      ['Gesundheit', 'gesundheit', 'health'],
      ['Literatur', 'bucher', 'books'],
      ['Do it yourself', 'diy'],
      ['Videospiele', 'games', 'gaming'],
    ]),
  ],
  'mobile-en': [
    featured('en', featuredInEnglish),
    list('Industries', 'en', [
      ['Advertising', 'advertising'],
      ['Aerospace', 'aerospace'],
      ['Agriculture', 'agriculture'],
      ['Cybersecurity', 'security'],
      ['Design', 'design'],
      ['Education', 'education'],
      ['Finance', 'finance'],
      ['Healthcare', 'healthcare'],
      ['Travel & hospitality', 'hospitality'],
      ['Media', 'media'],
      ['Oil & gas', 'oil'],
      ['Pharma', 'pharma'],
      ['Private equity', 'private-equity'],
      ['Retail', 'retail'],
      ['Tech', 'tech'],
      ['Telecom', 'telecom'],
    ]),
    list('Skills', 'en', [
      ['Entrepreneurship', 'entrepreneurship'],
      ['Leadership', 'leadership'],
      ['Economics', 'economics'],
      ['Programming', 'programming'],
      ['SEO', 'seo'],
      ['Management', 'management'],
      ['Photography', 'photography'],
      ['Data science', 'data-science'],
      ['Writing', 'writing'],
      ['Creativity', 'creativity'],
      ['Content marketing', 'content-marketing'],
    ]),
    list('Fun', 'en', [
      ['Comics', 'comics'],
      ['Gaming', 'gaming'],
      ['Food', 'food'],
      ['Fashion', 'fashion'],
      ['Travel', 'travel'],
      ['Music', 'music'],
      ['Culture', 'culture'],
      ['Crafts', 'crafts'],
      ['Dating', 'relationships', 'dating'],
    ]),
  ],
  'mobile-es': [
    featured('es', [
      ['Tecnología', 'tecnologia', 'tech'],
      ['Diseño', 'diseno', 'design'],
      ['Marketing', 'marketing'],
      ['Economia', 'economia', 'economics'],
      ['Ciencia', 'ciencia', 'science'],
      ['Política', 'politica', 'politics'],
      ['Seguridad', 'seguridad', 'security'],
      ['Comics', 'comics'],
    ]),
    list('Explore the Web', 'es', [
      ['Deportes', 'deportes', 'sport'],
      ['Fotografia', 'fotografia', 'photography'],
      ['Cultura', 'cultura', 'culture'],
      ['Moda', 'moda', 'fashion'],
      ['Historia', 'historia', 'history'],
      ['Programacion', 'programacion', 'programming'],
      ['Música', 'musica', 'music'],
      ['Educación', 'educacion', 'education'],
      ['Gastronomia', 'gastronomia', 'cooking'],
      ['Ecologia', 'ecologia', 'ecology'],
      ['Decoración', 'decoracion', 'decoration'],
      ['Arquitectura', 'arquitectura', 'architecture'],
    ]),
  ],
  'mobile-fr': [
    featured('fr', [
      ['Tech', 'technologie', 'tech'],
      ['Design', 'design'],
      ['Marketing', 'marketing'],
      ['Business', 'business'],
      ['Science', 'sciences', 'science'],
      ['Politique', 'politique', 'politics'],
      ['Cybersécurité', 'security'],
      ['Bande déssinée', 'bd', 'comics'],
    ]),
    list('Explore the Web', 'fr', [
      ['Communication', 'communication'],
      ['Finance', 'finance'],
      ['Agriculture', 'agriculture'],
      ['Automobile', 'automobile', 'automotive'],
      ['Culture', 'culture'],
      ['Philosophie', 'philosophie', 'philosophy'],
      ['Environnement', 'environnement', 'environment'],
      ['Programmation', 'dev', 'programming'],
      ['Sport', 'sport'],
      ['Déco', 'decoration'],
      ['Voyage', 'voyage', 'travel'],
    ]),
  ],
  'mobile-it': [
    featured('it', [
      ['Tecnologia', 'tecnologia', 'tech'],
      ['Design', 'design'],
      ['Marketing', 'marketing'],
      ['Economia', 'economia', 'economics'],
      ['Scienza', 'scienza', 'science'],
      ['Politica', 'politica', 'politics'],
      ['Sicurezza Informatica', 'security'],
      ['Comics', 'fumetti', 'comics'],
    ]),
    list('Explore the Web', 'it', [
      ['Sport', 'sport'],
      ['Fotografia', 'fotografia', 'photography'],
      ['Arte', 'arte', 'art'],
      ['Tendenze', 'tendenze', 'fashion'],
      ['Videogiochi', 'games', 'gaming'],
      ['Programmazione', 'programming'],
      ['Musica', 'musica', 'music'],
      ['Viaggi', 'viaggi', 'travel'],
      ['Cucina', 'cucina', 'cooking'],
      ['Ambiente', 'ambiente', 'environment'],
      ['Casa', 'casa', 'decoration'],
      ['Architettura', 'architettura', 'architecture'],
    ]),
  ],
  'mobile-ja': [
    featured('ja', [
      ['デジタル', 'it', 'tech'],
      ['Web design', 'web', 'design'],
      ['マーケティング', 'marketing'],
      ['ビジネス', 'business'],
      ['サイエンス', 'science'],
      ['政治', 'zheng-zhi', 'politics'],
      ['セキュリティ', 'security'],
      ['漫画', 'comic', 'comics'],
    ]),
    list('Explore the Web', 'ja', [
      ['ゲーム', 'game', 'gaming'],
      ['投資', 'tou-zi', 'finance'],
      ['ファッション', 'fashion'],
      ['音楽', 'music'],
      ['カメラ', 'camera', 'photography'],
      ['グルメ', 'food'],
      ['スポーツ', 'sports', 'sport'],
      ['自動車', 'car', 'automotive'],
      ['旅行', 'travel'],
      ['プログラミング', 'programming'],
      ['料理', 'liao-li', 'cooking'],
    ]),
  ],
  'mobile-ko': [
    featured('ko', [
      ['Tech', 'it', 'tech'],
      ['디자인', 'design'],
      ['마케팅', 'marketing'],
      ['Business', 'business'],
      ['과학', 'science'],
      ['정치', 'jeongci', 'politics'],
      ['보안', 'security'],
      ['웹툰', 'manhwa', 'comics'],
    ]),
    list('Explore the Web', 'ko', [
      ['경제', 'gyeongje', 'economics'],
      ['영화', 'yeonghwa', 'cinema'],
      ['개발', 'gaebal', 'programming'],
      ['자동차', 'jadongca', 'automotive'],
      ['여행', 'yeohaeng', 'travel'],
      ['게임', 'game', 'gaming'],
      ['사진', 'photography'],
      ['패션', 'fashion'],
      ['음악', 'music'],
      ['스포츠', 'sports', 'sport'],
      ['운동', 'undong', 'fitness'],
      ['부동산', 'budongsan', 'real-estate'],
    ]),
  ],
  'mobile-pl': [
    featured('pl', [
      ['Tech', 'tech'],
      ['Design', 'design'],
      ['Marketing', 'marketing'],
      ['Biznes', 'biznes', 'business'],
      ['Nauka', 'nauka', 'science'],
      ['Polityka', 'polityka', 'politics'],
      ['Security', 'security'],
      ['Komiksy', 'comics'],
    ]),
    list('Explore the Web', 'pl', [
      ['Finanse', 'finanse', 'finance'],
      ['Gry', 'gry', 'gaming'],
      ['Kuchnia', 'kuchnia', 'cooking'],
      ['Sport', 'sport'],
      ['Podróże', 'podroze', 'travel'],
      ['Moda', 'moda', 'fashion'],
      ['Kultura', 'kultura', 'culture'],
      ['Fotografia', 'photography'],
      ['Moto', 'moto'],
      ['Programowanie', 'programming'],
      ['Muzyka', 'muzyka', 'music'],
      ['Książki', 'ksiazki', 'books'],
    ]),
  ],
  'mobile-pt': [
    featured('pt', [
      ['Tecnologia', 'tech'],
      ['Design', 'design'],
      ['Marketing', 'marketing'],
      ['Business', 'economia', 'business'],
      ['Ciência', 'ciencia', 'science'],
      ['Política', 'política', 'politics'],
      ['Segurança', 'security'],
      ['Tirinhas', 'comics'],
    ]),
    list('Explore the Web', 'pt', [
      ['Culinária', 'culinaria', 'cooking'],
      ['Viagens', 'viagens', 'travel'],
      ['Esportes', 'esportes', 'sport'],
      ['Games', 'games', 'gaming'],
      ['Moda', 'moda', 'fashion'],
      ['Finanças', 'financas', 'finance'],
      ['Música', 'musica', 'music'],
      ['Carros', 'carros', 'automotive'],
      ['Decoração', 'decoracao', 'decoration'],
      ['Organização', 'organizacao', 'leadership'],
      ['Fotografia', 'photography'],
      ['Empreendedorismo', 'empreendedorismo', 'entrepreneurship'],
    ]),
  ],
  'mobile-ru': [
    featured('ru', [
      ['технологии', 'it', 'tech'],
      ['дизайн', 'design'],
      ['маркетинг', 'marketing'],
      ['бизнес', 'biznes', 'business'],
      ['наука', 'science'],
      ['политика', 'politika', 'politics'],
      ['Security', 'security'],
      ['комиксы', 'comics'],
    ]),
    list('Explore the Web', 'ru', [
      ['фото', 'photography'],
      ['программирование', 'programming'],
      ['авто', 'avto', 'automotive'],
      ['путешествия', 'travel'],
      ['кулинария', 'kulinariia', 'cooking'],
      ['seo', 'seo'],
      ['финансы', 'finance'],
      ['музыка', 'music'],
      ['programming', 'programming'],
      ['образование', 'education'],
      ['кино', 'kino', 'cinema'],
      ['экономика', 'ekonomika', 'economics'],
    ]),
  ],
  'mobile-zh': [
    featured('zh', [
      ['Tech', 'tech'],
      ['設計', 'design'],
      ['行銷', 'marketing'],
      ['科學', 'science'],
      ['Politics', 'politics'],
      ['Security', 'security'],
    ]),
    list('Explore the Web', 'zh', [
      ['財經', 'finance'],
      ['旅行', 'travel'],
      ['攝影', 'photography'],
      ['美食', 'food'],
      ['遊戲', 'you-xi', 'gaming'],
      ['技术', 'programming'],
      ['Fashion', 'fashion'],
      ['手機', 'shou-ji', 'smartphone'],
      ['管理', 'guan-li', 'management'],
      ['汽車', 'car', 'automotive'],
      ['運動', 'yun-dong', 'sport'],
      ['健康', 'jian-kang', 'health'],
    ]),
  ],
  'web-en': [
    featured('en', featuredInEnglish),
    list('Skills', 'en', [
      ['Entrepreneurship', 'entrepreneurship'],
      ['Leadership', 'leadership'],
      ['Economics', 'economics'],
      ['Programming', 'programming'],
      ['SEO', 'seo'],
      ['Management', 'management'],
      ['Photography', 'photography'],
      ['Data science', 'data science', 'data-science'],
      ['Writing', 'writing'],
      ['Creativity', 'creativity'],
      ['Content marketing', 'content marketing', 'content-marketing'],
      ['Marketing', 'marketing'],
    ]),
    list('Fun', 'en', [
      ['Comics', 'comics'],
      ['Gaming', 'gaming'],
      ['Food', 'food'],
      ['Travel', 'travel'],
      ['Music', 'music'],
      ['Culture', 'culture'],
      ['Crafts', 'crafts'],
      ['Dating', 'dating'],
    ]),
  ],
}

/**
 * Builds the section shown as cards. Its topics have pictures of their own: the theme "politics"
 * becomes "politics-featured", while a list uses plain "politics". A theme that is used in both
 * kinds of section therefore needs two pictures in public/images/topics, and a test looks for each
 * of them.
 */
function featured(language: string, rows: TopicRow[]): TopicSection {
  const topics = rows.map((row) => createTopic(language, row))
  // Changes the topics in place, which works because createTopic has just made them for this call.
  // With topics shared between calls, the second call would turn "tech-featured" into
  // "tech-featured-featured".
  for (const topic of topics) topic.visual += '-featured'
  return { section: 'Featured', language, layout: 'cards', topics }
}

/**
 * Builds a plain section under the given heading. The pictures keep the name of the theme, so
 * "Tech" under Industries shows "tech" and not "tech-featured".
 */
function list(section: string, language: string, rows: TopicRow[]): TopicSection {
  return { section, language, layout: 'list', topics: rows.map((row) => createTopic(language, row)) }
}

/**
 * Unpacks a row. Without a third entry the id also names the picture: ['Design', 'design'] gives
 * the picture "design". With one, the two are independent: ['Wirtschaft', 'wirtschaft',
 * 'economics'] asks the cloud for "wirtschaft" and shows "economics". That lets many languages
 * share one picture, and it gives ids with a blank, such as "data science", a picture name without
 * one.
 */
function createTopic(language: string, [label, topicId, visual = topicId]: TopicRow): Topic {
  // For "pt" and "política" the key is "pt:política". It is left unencoded here, because Discover
  // encodes each key for the request and uses the plain one to find the record again. `featured`
  // stays unset until then.
  return { label, topicId, key: `${language}:${topicId}`, visual }
}
