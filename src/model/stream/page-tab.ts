/** The part of a stream page that a route names, as in `subscription/content/<id>`. */
export type PageTab =
  'companyActivity' | 'content' | 'insights' | 'consumerMetrics' | 'priority' | 'topStories' | 'useCases'
