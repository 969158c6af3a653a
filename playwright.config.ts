import { defineConfig } from '@playwright/test'
import { findChromium } from './tools/chromium.mjs'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // A busy machine may be too slow for a hand; a walk that needs its second chance is told as "flaky".
  retries: 1,
  reporter: 'list',
  forbidOnly: Boolean(process.env.CI),
  webServer: {
    command: 'vite preview --port 0 --bypass-lock --outDir dist-test',
    env: { FORCE_COLOR: '0' },
    wait: { stdout: /127\.0\.0\.1:(?<preview_port>\d+)/ },
  },
  use: {
    baseURL: `http://127.0.0.1:${process.env.PREVIEW_PORT}`,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    launchOptions: { executablePath: findChromium() },
  },
})
