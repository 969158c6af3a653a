/*
 * Turns a table of slugs and short names into a lookup by entity id. The ids are built once, when
 * the module loads, by the same helper that knows how a list's slug becomes an id, so the table
 * itself stays free of id formats.
 */
import { orgListEntityId } from './nlp-id'

/**
 * A slug has to match its list exactly, as the id is made from it; the label is free to change. A
 * list that isn't entered here has no short name, and looking up its id gives undefined.
 */
const labelBySlug = {
  'advertising-industry-companies': 'Advertising',
  'automotive-industry-companies': 'Automotive',
  'beauty-industry-companies': 'Beauty',
  'beverage-industry-companies': 'Beverage',
  'big-tech-industry-companies': 'Big tech',
  'biopharma-companies': 'Biopharma',
  'biotech-companies': 'Biotech',
  'creator-economy-companies': 'Creator economy',
  'defense-industry-companies': 'Defense',
  'energy-industry-companies': 'Energy',
  'fortune-500-companies': 'F500',
  'finance-industry-companies': 'Finance',
  'food-industry-companies': 'Food',
  'gaming-industry-companies': 'Gaming',
  'generic-pharmaceutical-companies': 'Generic pharmaceutical',
  'insurance-industry-companies': 'Insurance',
  'telecom-industry-companies': 'Telecom',
  'travel-and-hospitality-industry-companies': 'Travel & hospitality',
  'real-estate-industry-companies': 'Real estate',
  'retail-industry-companies': 'Retail',
}

/** Short names of company lists, by entity id. */
export const industryCompanyListLabels: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(labelBySlug).map(([slug, label]) => [orgListEntityId(slug), label]),
)
