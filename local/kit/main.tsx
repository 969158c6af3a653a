import '../../src/ui/theme/theme.css'
import './kit.css'
import { type ComponentType, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { createServiceContainer } from '../../src/core/base/service-container'
import { serviceTable } from '../../src/core/root/services'
import { Logo } from '../../src/ui/icons'
import { H1 } from '../../src/ui/kit/base/Heading'
import { ThemeScope } from '../../src/ui/kit/base/ThemeScope'
import { OverlayRoot } from '../../src/ui/kit/overlay/OverlayRoot'

// One file for each group of parts, named like its heading. A new file shows up by itself.
const groups = Object.entries(
  import.meta.glob<ComponentType<{ theme: 'day' | 'night' }>>('./groups/*.tsx', {
    import: 'default',
    eager: true,
  }),
)

// A wide window shows two phones side by side, not a tablet.
Object.defineProperty(globalThis, 'innerWidth', { value: Math.min(innerWidth, 390) })
globalThis.corvane = createServiceContainer(serviceTable)
await corvane.askSyncIdentity()

const host = document.getElementById('app')
if (!host) throw new Error('The kit page has no element "app"')
createRoot(host).render(
  <StrictMode>
    <OverlayRoot>
      <header className="KitHeader">
        <Logo width={40} height={40} />
        <H1 tagName="h1" margin="none">
          Tandro
        </H1>
      </header>
      {groups.map(([path, Group]) => (
        <div key={path} id={getName(path)} className="KitGroup">
          {(['day', 'night'] as const).map((theme) => (
            <ThemeScope key={theme} theme={theme} className="KitGroup__theme">
              <h2 className="KitGroup__heading">{getHeading(path)}</h2>
              <Group theme={theme} />
            </ThemeScope>
          ))}
        </div>
      ))}
      <div id="drawer-container" />
    </OverlayRoot>
  </StrictMode>,
)

function getName(path: string) {
  return path.slice('./groups/'.length, -'.tsx'.length)
}

function getHeading(path: string) {
  const words = getName(path).replaceAll('-', ' ')
  return words.charAt(0).toUpperCase() + words.slice(1)
}
