import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'
import { localStandIns } from './local/plugin.ts'

export default defineConfig({
  plugins: [react(), localStandIns()],
  // Or it looks for packages in every page below this folder, old builds included.
  optimizeDeps: { entries: ['index.html', 'local/**/index.html'] },
  // The many small parts of the first screen come in one file, or they would be asked for one by one.
  build: { chunkSizeWarningLimit: 800 },
  environments: {
    client: {
      build: {
        rolldownOptions: {
          output: {
            codeSplitting: {
              groups: [
                // Read by the browser while it reads the app's own.
                { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\//, tags: ['$initial'] },
                { name: 'app', tags: ['$initial'] },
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
