import react from '@vitejs/plugin-react'
import { defineConfig } from 'vite'
import { localStandIns } from './local/plugin.ts'

export default defineConfig({
  plugins: [react(), localStandIns()],
  // Or it looks for packages in every page below this folder, old builds included.
  optimizeDeps: { entries: ['index.html', 'local/**/index.html'] },
  server: { host: '127.0.0.1', port: 4600 },
  preview: { host: '127.0.0.1', port: 4600 },
})
