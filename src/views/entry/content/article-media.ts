import type { JSONEntry } from '../../../model/entry/entry'
import { KeptPlace } from './kept-place'
import { probeImage } from './probe-image'
import { type Column, holdShape, presizeImage, releaseShape, resizeImage } from './size-media'

type Media = HTMLImageElement | HTMLIFrameElement | HTMLVideoElement

/** Films that loop stand for moving pictures. Of any other, nothing is loaded before it is played. */
const kinds = 'img, iframe, video[loop]:not([poster])'

/** What is not at the top of an article waits until the reader has settled. */
const SETTLING_TIME = 650
const FIRST_FRAME_DELAY = 500
/** From this many px on, the reader has begun to read. */
const READING = 40

/** Gives the pictures and frames of one article their room at once, and loads each before the reader comes to it. */
export class ArticleMedia {
  private readonly body: HTMLElement
  private readonly entry: JSONEntry
  /** The part of the page that scrolls. */
  private readonly scroller: HTMLElement | null
  private readonly getColumn: () => Column
  private column: Column
  private readonly media: Media[]
  private readonly waiting: Set<Media>
  private readonly keptPlace: KeptPlace
  private timer?: ReturnType<typeof setTimeout>
  private ahead: IntersectionObserver[] = []
  private isStopped = false

  constructor(body: HTMLElement, entry: JSONEntry, scroller: HTMLElement | null, getColumn: () => Column) {
    this.body = body
    this.entry = entry
    this.scroller = scroller
    this.getColumn = getColumn
    this.column = getColumn()
    this.keptPlace = new KeptPlace(body, scroller)
    // Players take care of themselves, and advertisements get no room.
    this.media = [...body.querySelectorAll<Media>(kinds)].filter(
      (media) => !media.closest('.rarozare-video') && !media.id.includes('rarozare-ad'),
    )
    this.waiting = new Set(this.media)
  }

  start() {
    this.layOut()
    for (const media of this.media) if (media.dataset.sourced) void this.load(media)
    const delay = this.listImages().length > 0 ? SETTLING_TIME : FIRST_FRAME_DELAY
    this.timer = setTimeout(() => this.loadFirstScreen(), delay)
  }

  stop() {
    this.isStopped = true
    clearTimeout(this.timer)
    for (const observer of this.ahead) observer.disconnect()
    this.keptPlace.stop()
  }

  /** To be called before the page gets its new padding. */
  turn() {
    this.keptPlace.turn()
    this.column = this.getColumn()
    this.layOut()
  }

  follow(scrollTop: number) {
    this.keptPlace.follow()
    if (scrollTop >= READING) this.loadAhead()
  }

  private layOut() {
    const { column } = this
    this.body.style.setProperty('--column', `${column.width}px`)
    for (const media of this.media)
      if (media instanceof HTMLIFrameElement) column.fitFrame(media, column.width)
    if (this.entry.metadata.isNewsletter) {
      for (const image of this.listImages()) holdShape(image)
      return
    }
    const visuals = this.entry.mapContentVisuals()
    for (const image of this.listImages()) {
      if (image.dataset.loaded) resizeImage(image, column)
      else presizeImage(image, visuals.get(image.dataset.original ?? image.src), column)
    }
  }

  private listImages(): HTMLImageElement[] {
    return this.media.filter((media) => media instanceof HTMLImageElement)
  }

  /** A short article is loaded whole. Of a long one nothing may ever be read but the beginning. */
  private loadFirstScreen() {
    const { height } = this.body.getBoundingClientRect()
    if (height <= innerHeight) return this.loadAhead()
    // All are measured first: each that begins to load may move the others.
    const first = [...this.waiting].filter((media) => {
      const { height, top } = getPlace(media).getBoundingClientRect()
      // A film may be folded away.
      return top < innerHeight && (height > 0 || !isFilm(media))
    })
    for (const media of first) void this.load(media)
  }

  /** Begins to load media before the user has scrolled to them. The beginning of a film may take megabytes. */
  private loadAhead() {
    if (this.ahead.length > 0 || this.isStopped) return
    const waiting = [...this.waiting]
    const [films, others] = [waiting.filter(isFilm), waiting.filter((media) => !isFilm(media))]
    this.ahead = [this.loadWithin('150% 0%', others), this.loadWithin('0%', films)]
  }

  private loadWithin(rootMargin: string, waiting: Media[]): IntersectionObserver {
    const places = new Map(waiting.map((media) => [getPlace(media), media]))
    const ahead = new IntersectionObserver(
      (changes) => {
        for (const { isIntersecting, target } of changes) {
          const media = places.get(target)
          if (!isIntersecting || !media) continue
          ahead.unobserve(target)
          void this.load(media)
        }
      },
      { root: this.scroller, rootMargin },
    )
    for (const place of places.keys()) ahead.observe(place)
    return ahead
  }

  private async load(media: Media) {
    // What is too small for its column has gone.
    if (!this.waiting.delete(media) || !media.isConnected) return
    if (isFilm(media)) return this.showFirstPicture(media)
    const { src = '', sourced } = media.dataset
    if (!sourced && /^http/i.test(src)) {
      media.dataset.sourced = 'yes'
      media.src = src
    }
    if (media instanceof HTMLImageElement) await this.finish(media)
  }

  /** A film that turns out to have another shape gets it when it is out of sight. */
  private showFirstPicture(film: HTMLVideoElement) {
    const { width, height } = film.getBoundingClientRect()
    film.style.aspectRatio = `${width} / ${height}`
    const release = () => {
      film.style.aspectRatio = ''
    }
    film.addEventListener('loadedmetadata', () => this.keptPlace.changeUnseen(film, release), { once: true })
    film.preload = 'metadata'
  }

  private async finish(image: HTMLImageElement) {
    const fallbacks = corvane.service('preferences').getPreference('nonSecureImageFallbacks')
    const isUsable = await probeImage(image, { allowNonSecureImages: fallbacks === 'yes' })
    if (this.isStopped) return
    // Transparent points hold the columns of a newsletter open.
    const isPoint = image.naturalWidth === 1 && image.naturalHeight === 1
    if (!isUsable || isPoint) return this.keptPlace.change(getPlace(image), () => image.remove())
    image.dataset.loaded = 'yes'
    if (this.entry.metadata.isNewsletter) return this.keptPlace.change(image, () => releaseShape(image))
    const fit = () => resizeImage(image, this.column)
    // A picture whose size was guessed gets its real one when it is out of sight.
    if (image.style.display) this.keptPlace.changeUnseen(image, fit)
    else this.keptPlace.change(getPlace(image), fit)
  }
}

function isFilm(media: Media): media is HTMLVideoElement {
  return media instanceof HTMLVideoElement
}

/** An image without a size can't be observed, so its parent is. */
function getPlace(media: Media): Element {
  return (media instanceof HTMLImageElement && !media.style.display && media.parentElement) || media
}
