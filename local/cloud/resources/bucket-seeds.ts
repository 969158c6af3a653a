/*
 * Groups the seeded sources into fixed collections, each with a label and the sources it holds.
 * The list is built once, when the module loads, and a source may sit in several buckets, as
 * drawbridge does.
 */
import type { SourceItem } from '../../../src/model/ai/source-item'
import { drawbridge, publishers, type Source } from './source-seeds.ts'

/** The cloud's own collections of publications. */
interface Bucket extends SourceItem {
  label: string
  sources: Source[]
}

const papers = Object.values(publishers)

export const buckets: Bucket[] = [
  bucket('discovery:all-topics', 'All Tandro sources', [...papers, drawbridge]),
  bucket('byf:business-and-strategy', 'Business & Strategy', [publishers.ledgerline]),
  bucket('byf:tech', 'Tech blogs', [publishers.copperfold]),
  bucket('byf:research', 'Research journals', [publishers['slow-signal']]),
  bucket('byf:national-newspapers', 'National newspapers', [
    publishers['pallas-dispatch'],
    publishers['lantern-street'],
  ]),
  bucket('byf:cybersecurity-bundle', 'Cybersecurity', [drawbridge]),
  bucket('cybersecurity:vulnerabilities', 'Vulnerabilities', [drawbridge]),
]

/**
 * As a function declaration it is hoisted, so the list above can call it while the module loads.
 */
function bucket(id: string, label: string, sources: Source[]): Bucket {
  return { id, label, type: 'publicationBucket', tier: 'tier1', sources }
}
