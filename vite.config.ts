import { appendFileSync, readFileSync } from 'node:fs'
import react from '@vitejs/plugin-react'
import { defineConfig, type Plugin } from 'vite'
import { localStandIns } from './local/plugin.ts'

/** Not in Vite's own place for it, `.vite`: Android leaves hidden folders out of an app. */
const licenses = 'licenses.md'

export default defineConfig(({ mode }) => ({
  plugins: [react(), localStandIns(), fontLicenses()],
  // Or it looks for packages in every page below this folder, old builds included.
  optimizeDeps: { entries: ['index.html', 'local/**/index.html'] },
  build: {
    // Only the page of the kit has a larger file, and no phone loads that.
    chunkSizeWarningLimit: 800,
    license: mode === 'phone' && { fileName: licenses },
  },
  environments: {
    client: {
      build: {
        rolldownOptions: {
          output: {
            codeSplitting: {
              // What the first screen needs comes in few files, which the browser reads at the same time. Left to itself
              // the bundler makes one of it, or a hundred.
              groups: [
                { name: 'packages', test: /node_modules/, tags: ['$initial'] },
                { name: 'app', test: /src\/(?!app\/|main)/, tags: ['$initial'] },
              ],
            },
          },
        },
      },
    },
  },
  server: { host: '127.0.0.1', port: 4600 },
  preview: { host: '127.0.0.1', port: 4600 },
}))

/** Vite only lists the packages of scripts. */
function fontLicenses(): Plugin {
  return {
    name: 'tandro-font-licenses',
    apply: (_config, { mode }) => mode === 'phone',
    writeBundle({ dir }, bundle) {
      const files = Object.values(bundle).flatMap((file) =>
        file.type === 'asset' ? file.originalFileNames : [],
      )
      const folders = files.flatMap((file) => /^node_modules\/(@[^/]+\/)?[^/]+/.exec(file)?.[0] ?? [])
      for (const folder of new Set(folders.toSorted())) {
        const { name, version, license } = JSON.parse(readFileSync(`${folder}/package.json`, 'utf8'))
        const text = readFileSync(`${folder}/LICENSE`, 'utf8').trim()
        appendFileSync(`${dir}/${licenses}`, `\n## ${name} - ${version} (${license})\n\n${text}\n`)
      }
    },
  }
}
