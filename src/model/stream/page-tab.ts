/** The parts of a stream page that a route can name, as in `subscription/content/<id>`. */
export const PageTabs = [
  'companyActivity',
  'content',
  'insights',
  'consumerMetrics',
  'priority',
  'topStories',
  'useCases',
] as const
export type PageTab = (typeof PageTabs)[number]
