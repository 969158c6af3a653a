import type { JSONEntry } from '../../../model/entry/entry'
import { KeptPlace } from './kept-place'
import { probeImage } from './probe-image'
import { type Column, holdShape, presizeImage, releaseShape, resizeImage } from './size-media'

type Media = HTMLImageElement | HTMLIFrameElement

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
  private ahead?: IntersectionObserver
  private isStopped = false

  constructor(body: HTMLElement, entry: JSONEntry, scroller: HTMLElement | null, getColumn: () => Column) {
    this.body = body
    this.entry = entry
    this.scroller = scroller
    this.getColumn = getColumn
    this.column = getColumn()
    this.keptPlace = new KeptPlace(body, scroller)
    // Players take care of themselves, and advertisements get no room.
    this.media = [...body.querySelectorAll<Media>('img, iframe')].filter(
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
    this.ahead?.disconnect()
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
    const first = [...this.waiting].filter(
      (media) => getPlace(media).getBoundingClientRect().top < innerHeight,
    )
    for (const media of first) void this.load(media)
  }

  /** Begins to load media before the user has scrolled to them. */
  private loadAhead() {
    if (this.ahead || this.isStopped) return
    const places = new Map([...this.waiting].map((media) => [getPlace(media), media]))
    const ahead = new IntersectionObserver(
      (changes) => {
        for (const { isIntersecting, target } of changes) {
          const media = places.get(target)
          if (!isIntersecting || !media) continue
          ahead.unobserve(target)
          void this.load(media)
        }
      },
      { root: this.scroller, rootMargin: '150% 0%' },
    )
    for (const place of places.keys()) ahead.observe(place)
    this.ahead = ahead
  }

  private async load(media: Media) {
    // What is too small for its column has gone.
    if (!this.waiting.delete(media) || !media.isConnected) return
    const { src = '', sourced } = media.dataset
    if (!sourced && /^http/i.test(src)) {
      media.dataset.sourced = 'yes'
      media.src = src
    }
    if (media instanceof HTMLImageElement) await this.finish(media)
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

/** An image without a size can't be observed, so its parent is. */
function getPlace(media: Media): Element {
  return (media instanceof HTMLImageElement && !media.style.display && media.parentElement) || media
}
