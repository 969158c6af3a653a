/** Of the local cloud. */
export const sourceSign = '/cloud/pictures/signs/tidewright.svg'
export const person = '/cloud/pictures/people/ada.svg'
export const articlePicture = '/cloud/pictures/articles/lantern-street/city/tram'
export const missingPicture = '/missing.png'
export const video = new URL('./tram.webm', import.meta.url).href
