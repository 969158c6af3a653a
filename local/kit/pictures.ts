/** Of the local cloud. */
export const sourceSign = '/cloud/pictures/signs/tidewright.svg'
export const person = '/cloud/pictures/people/ada.svg'
export const articlePicture = '/cloud/pictures/articles/lantern-street/city/tram'
export const missingPicture = '/missing.png'
/**
 * Absolute, unlike the paths above: the page's origin is put in front, so this module needs a
 * location when it loads.
 */
export const film = `${location.origin}/cloud/media/ferry.webm`
export const report = `${location.origin}/cloud/media/report.pdf`
