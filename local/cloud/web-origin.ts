/** Stands in stored ids and links, wherever the app really talks to. */
export const webOrigin = 'https://www.tandro.example'
