import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'
import { localStandIns } from './local/plugin.ts'

export default defineConfig({
  plugins: [react(), localStandIns()],
  // Or it looks for packages in every page below this folder, old builds included.
  optimizeDeps: { entries: ['index.html', 'local/**/index.html'] },
  // Only the page of the kit has a larger file, and no phone loads that.
  build: { chunkSizeWarningLimit: 800 },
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
})
