import type { ComponentType } from 'react'
import type { PageProps } from '../navigation/page-manager'
import { pageRegistry } from '../navigation/page-registry'

/** Each page travels in a file of its own. */
pageRegistry.fill(import.meta.glob<ComponentType<PageProps>>('../pages/*.tsx', { import: 'default' }))
