/*
 * Mounts the phone frame in the element `frame`, and does nothing on a page without one.
 */
import '../../../src/ui/theme/theme.css'
import { createRoot } from 'react-dom/client'
import { PhoneFrame } from './PhoneFrame'

const host = document.getElementById('frame')
if (host) createRoot(host).render(<PhoneFrame />)
