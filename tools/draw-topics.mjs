// Draws the pictures of the topic catalogue that travel with the app. They are the ones that the local cloud draws.
import { mkdirSync, writeFileSync } from 'node:fs'
import { runnerImport } from 'vite'

const folder = 'public/images/topics'

const catalogue = await runnerImport('./src/services/discover/topic-catalogue.ts')
const pictures = await runnerImport('./local/cloud/pictures/topics.ts')

mkdirSync(folder, { recursive: true })
for (const { topics } of Object.values(catalogue.module.topicCatalogue).flat()) {
  for (const { visual } of topics) writeFileSync(`${folder}/${visual}.svg`, pictures.module.drawTopic(visual))
}
