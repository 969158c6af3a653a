import { createContext } from 'react'

/** The element that scrolls the page around a view; null outside a page and until the page stands. */
export const PageScrollElementContext = createContext<HTMLElement | null>(null)
