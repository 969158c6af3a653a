import { defineConfig } from '@playwright/test'
import { findChromium } from './tools/chromium.mjs'

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  // Time for a busy machine. It may still be too slow for a hand; a walk that needs its second chance is "flaky".
  timeout: 90_000,
  expect: { timeout: 15_000 },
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
