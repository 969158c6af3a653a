/** The formats in which insights can be exported. */
export const ExportFormats = ['stix', 'misp', 'markdown', 'csv'] as const
export type ExportFormat = (typeof ExportFormats)[number]
