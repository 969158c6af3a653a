import react from '@vitejs/plugin-react'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig, type TestProjectInlineConfiguration } from 'vitest/config'
import type { Reporter } from 'vitest/node'
import { localStandIns } from './local/plugin.ts'
import { findChromium } from './tools/chromium.mjs'

const phone = { width: 390, height: 844 }
const desktop = { width: 1280, height: 900 }
/** What is only for a wide screen. */
const wideTests = '**/wide/**/*.test.tsx'
/** A busy machine needs its time. */
const testTimeout = 30_000

/** At the end of a run, or nobody would notice what only passed at the second attempt. */
const flakyTests: Reporter = {
  onTestRunEnd(modules) {
    const passed = modules.flatMap(({ children }) => [...children.allTests('passed')])
    const flaky = passed.filter((test) => test.diagnostic()?.flaky)
    if (flaky.length === 0) return
    console.log('Needed a second chance:')
    for (const { fullName, module } of flaky) console.log(`  ${module.relativeModuleId} > ${fullName}`)
  },
}

export default defineConfig({
  test: {
    reporters: ['default', flakyTests],
    projects: [
      {
        test: { name: 'node', include: ['{src,local}/**/*.test.ts'], environment: 'node', testTimeout },
      },
      inBrowser({ name: 'chromium', include: ['{src,local}/**/*.test.tsx'], exclude: [wideTests] }, phone),
      inBrowser({ name: 'wide', include: [wideTests] }, desktop),
    ],
  },
})

/** A phone is touched, anything larger has a mouse. */
function inBrowser(
  tests: { name: string; include: string[]; exclude?: string[] },
  viewport: typeof phone,
): TestProjectInlineConfiguration {
  return {
    plugins: [react(), localStandIns()],
    // Found only while tests run, it would start them all over.
    optimizeDeps: { include: ['react-dom/client'] },
    test: {
      ...tests,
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
          contextOptions: { viewport, hasTouch: viewport === phone },
        }),
        instances: [{ browser: 'chromium', viewport }],
      },
    },
  }
}
