/*
 * Builds the page of the kit: it collects the groups of samples, prepares the services, and then
 * draws every group twice, by day and by night. The groups are imported eagerly, so their modules
 * run before the statements here; code at the top of a group can't count on the service container
 * or on the narrowed innerWidth. What is typed into the search flows through SearchContext down to
 * the samples.
 */
import '../../src/ui/theme/theme.css'
import './kit.css'
import { QueryClientProvider } from '@tanstack/react-query'
import { type ComponentType, StrictMode, useEffect, useState } from 'react'
import { createRoot } from 'react-dom/client'
import { serviceTable } from '../../src/app/services'
import { loadNativeSession } from '../../src/core/base/native-session'
import { createServiceContainer } from '../../src/core/base/service-container'
import { capitalize } from '../../src/model/text/letter-case'
import { queryClient } from '../../src/services/queries/query-client'
import { Icon, Logo, Search } from '../../src/ui/icons'
import { ThemeScope } from '../../src/ui/kit/base/ThemeScope'
import { SearchInput } from '../../src/ui/kit/form/SearchInput'
import { OverlayRoot } from '../../src/ui/kit/overlay/OverlayRoot'
import { copyStateStyles } from './Posed'
import { SearchContext } from './Samples'

// One file for each group of parts, in the folder of its area and named like its heading.
const groups = Object.entries(
  import.meta.glob<ComponentType<{ theme: 'day' | 'night' }>>('./groups/*/*.tsx', {
    import: 'default',
    eager: true,
  }),
).map(([path, Group]) => {
  // The g flag lets one pattern cut both ends: "./groups/phone/tabs-and-carousels.tsx" becomes
  // area "phone" and name "tabs-and-carousels". The heading is then made from "tabs and
  // carousels".
  const [area = '', name = ''] = path.replace(/^\.\/groups\/|\.tsx$/g, '').split('/')
  return { area, name, heading: capitalize(name.replaceAll('-', ' ')), Group }
})

/**
 * A group whose heading starts with the query hands its samples an empty query; the others pass
 * the query on. The name alone serves as key and as element id, so it must be unique across all
 * areas.
 */
function Kit() {
  const [search, setSearch] = useState('')
  // Blanks alone count as no search, which keeps the contents visible. Lower case matches the
  // lower-cased headings.
  const query = search.trim().toLowerCase()
  // The browser looks for the element of the address's hash before React has drawn it.
  useEffect(() => document.getElementById(location.hash.slice(1))?.scrollIntoView(), [])

  return (
    <>
      <header className="KitHeader">
        <Logo />
        <h1 className="KitHeader__title">Tandro</h1>
        <SearchInput
          type="search"
          className="KitHeader__search"
          aria-label="Find a component"
          placeholder="Find a component"
          elementsBefore={<Icon glyph={Search} color="tertiary" />}
          value={search}
          onChange={setSearch}
          onClear={setSearch}
        />
      </header>
      <Contents isHidden={query !== ''} />
      <div className="KitGroups">
        {groups.map(({ name, heading, Group }) => (
          <div key={name} id={name} className="KitGroup">
            {(['day', 'night'] as const).map((theme) => (
              <ThemeScope key={theme} theme={theme} className="KitGroup__theme">
                <h2 className="KitGroup__heading">{heading}</h2>
                <SearchContext value={heading.toLowerCase().startsWith(query) ? '' : query}>
                  <Group theme={theme} />
                </SearchContext>
              </ThemeScope>
            ))}
          </div>
        ))}
      </div>
    </>
  )
}

/**
 * Its links lead to the ids that Kit gives the groups. During a search it is hidden rather than
 * removed.
 */
function Contents({ isHidden }: { isHidden: boolean }) {
  // The set drops repeated areas and keeps the order in which they first occur.
  const areas = [...new Set(groups.map(({ area }) => area))]
  return (
    <nav aria-label="Contents" className="KitContents" hidden={isHidden}>
      {areas.map((area) => (
        <div key={area}>
          <div className="KitContents__area">{capitalize(area)}</div>
          {groups
            .filter((group) => group.area === area)
            .map(({ name, heading }) => (
              <a key={name} href={`#${name}`} className="KitContents__link">
                {heading}
              </a>
            ))}
        </div>
      ))}
    </nav>
  )
}

// A wide window shows two phones side by side, not a tablet.
Object.defineProperty(globalThis, 'innerWidth', { value: Math.min(innerWidth, 390) })
// Each of these steps is awaited before the first render, so a failure in one of them leaves the
// page undrawn.
await loadNativeSession()
// Must come before the next line, which already reads the container through the global name.
globalThis.corvane = createServiceContainer(serviceTable)
await corvane.askSyncIdentity()
copyStateStyles()

const host = document.getElementById('app')
// Stops with a clear message, and lets TypeScript treat the host as present below.
if (!host) throw new Error('The kit page has no element "app"')
createRoot(host).render(
  <StrictMode>
    <QueryClientProvider client={queryClient}>
      <OverlayRoot>
        <Kit />
        <div id="drawer-container" />
      </OverlayRoot>
    </QueryClientProvider>
  </StrictMode>,
)
