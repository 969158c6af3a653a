// Draws the pictures that travel with the app: one for each topic of the catalogue, and the people of the welcome
// page. The local cloud draws its own by the same hand.
import { mkdirSync, writeFileSync } from 'node:fs'
import { runnerImport } from 'vite'

const load = async (path) => (await runnerImport(path)).module
const { topicCatalogue } = await load('./src/services/discover/topic-catalogue.ts')
const { drawTopic } = await load('./local/cloud/pictures/topics.ts')
const { drawPerson } = await load('./local/cloud/pictures/people.ts')

const topics = Object.values(topicCatalogue).flatMap((sections) => sections.flatMap(({ topics }) => topics))
save(
  'topics',
  topics.map(({ visual }) => visual),
  drawTopic,
)
save('people', ['ines', 'tobias', 'marta', 'rafael', 'linnea', 'kwame'], drawPerson)

function save(folder, names, draw) {
  mkdirSync(`public/images/${folder}`, { recursive: true })
  for (const name of names) writeFileSync(`public/images/${folder}/${name}.svg`, draw(name))
}
