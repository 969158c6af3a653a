import { hashKey } from '@tanstack/react-query'
import type { Layer, LayerPart } from '../../../model/ai/layer'

/** Whether two rules look for the same, whatever names the things in them have. */
export function isSameRule(one: readonly Layer[], other: readonly Layer[]): boolean {
  return isSame(one.map(reduceLayer), other.map(reduceLayer))
}

/** By fields; one that is absent is not the same as `false`. */
export function isSame(one: unknown, other: unknown): boolean {
  return hashKey([one]) === hashKey([other])
}

function reduceLayer({ type, severities, prompt, languages, parts, boards, salience, negate }: Layer) {
  switch (type) {
    case 'security':
      return { type, severities }
    case 'topStories':
      return { type }
    case 'llm':
      return { type, prompt }
    case 'language':
      return { languages }
    default:
      return { type, parts: parts?.map(reducePart), boards: boards?.map(({ id }) => id), salience, negate }
  }
}

function reducePart(part: LayerPart | string) {
  return typeof part === 'string' ? part : { id: part.id, text: part.text }
}
