import { industryCategories } from './industry-categories'

type Categories = typeof industryCategories
export type LibraryName = keyof Categories
type KeysOf<Library> = Library extends unknown ? Exclude<keyof Library, 'all'> : never
export type IndustryKey = KeysOf<Categories[LibraryName]>

const categories = Object.entries(industryCategories).flatMap(([library, ids]) =>
  Object.entries(ids).map(([key, id]) => ({ library, key, id: `alias/${library}/category/${id}` })),
)
const ofIndustries = categories.filter(({ key }) => key !== 'all')
const ofLibraries = categories.filter(({ key }) => key === 'all')

/** In which library an industry's sources are. */
export const industryLibraries = Object.fromEntries(
  ofIndustries.map(({ key, library }) => [key, library]),
) as Readonly<Record<IndustryKey, LibraryName>>

/** The category of an industry's sources. */
export const industryCollectionIds = Object.fromEntries(
  ofIndustries.map(({ key, id }) => [key, id]),
) as Readonly<Record<IndustryKey, string>>

/** The category of a library's best sources, whatever their industry. */
export const libraryCollectionIds = Object.fromEntries(
  ofLibraries.map(({ library, id }) => [library, id]),
) as Readonly<Record<LibraryName, string>>
