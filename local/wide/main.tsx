import '../../src/ui/theme/theme.css'
import '../../src/app/pages'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { bootApp } from '../../src/app/boot'
import { serviceTable } from '../../src/app/services'
import { supportSocialPosts } from '../../src/app/social-posts'
import { installRouter } from './router'
import { listWideServices } from './services'
import { Wide } from './Wide'
import { openNewWindows } from './windows'

const host = document.getElementById('wide')
const phone = document.getElementById('app')
if (!host || !phone) throw new Error('The page has no element "wide" or "app"')

// The phone app chooses its layout by this width, and would show that of a tablet in a wide window.
Object.defineProperty(globalThis, 'innerWidth', { value: 390 })
Object.assign(serviceTable, listWideServices())
installRouter()
openNewWindows(phone)
supportSocialPosts()
await bootApp()
createRoot(host).render(
  <StrictMode>
    <Wide />
  </StrictMode>,
)
