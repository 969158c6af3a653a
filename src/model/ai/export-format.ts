/** The formats in which insights can be exported. */
export type ExportFormat = 'stix' | 'misp' | 'markdown' | 'csv'
