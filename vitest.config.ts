import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { localStandIns } from './local/plugin.ts'
import { findChromium } from './tools/chromium.mjs'

const phone = { width: 390, height: 844 }
/** A busy machine needs its time. */
const testTimeout = 30_000

export default defineConfig({
  test: {
    projects: [
      {
        test: { name: 'node', include: ['{src,local}/**/*.test.ts'], environment: 'node', testTimeout },
      },
      {
        plugins: [react(), localStandIns()],
        // Found only while tests run, it would start them all over.
        optimizeDeps: { include: ['react-dom/client'] },
        test: {
          name: 'chromium',
          include: ['{src,local}/**/*.test.tsx'],
          // A busy machine may be too slow for a finger.
          retry: 1,
          testTimeout,
          expect: { poll: { timeout: 5000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({
              actionTimeout: 5000,
              launchOptions: { executablePath: findChromium() },
              contextOptions: { viewport: phone, hasTouch: true },
            }),
            instances: [{ browser: 'chromium', viewport: phone }],
          },
        },
      },
    ],
  },
})
