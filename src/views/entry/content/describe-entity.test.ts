/*
 * Each row pairs the fields of an entity with what `describeEntity` should make of them, from
 * threat actors with details to entities without any.
 */
import { expect, test } from 'vitest'
import { describeEntity, type KnownEntity } from './describe-entity'

const malwares = [{ id: 'm', label: 'Glass' }]
const actor = (details: KnownEntity['threatActorDetails']) => ({
  type: 'threatActor',
  threatActorDetails: details,
})

// `XX` is in no table, so the country is left out. The third row has no details, so even a threat
// actor falls through to the link.
test.each<[Partial<KnownEntity>, object]>([
  [
    actor({ country: 'KP', associatedMalwares: malwares }),
    { sub: 'Threat Actor > North Korea', associatedEntities: malwares },
  ],
  [actor({ country: 'XX', malpediaDescription: 'waits' }), { sub: 'Threat Actor', description: 'waits' }],
  [
    { type: 'threatActor', knowledgeBaseUrl: 'https://a.test' },
    { sub: 'Learn more', isThreatEntity: false },
  ],
  [
    { type: 'malwareFamily', malwareDetails: {}, description: 'loads' },
    { sub: 'Malware family', description: 'loads' },
  ],
  [{ type: 'mitreAttack', knowledgeBaseUrl: 'https://a.test' }, { sub: undefined }],
  [
    { type: 'org', description: 'runs trams' },
    { sub: undefined, description: 'runs trams' },
  ],
])('%j', (entity, description) => {
  // Only the properties that a row names are compared.
  expect(describeEntity({ id: 'a', ...entity })).toMatchObject(description)
})
