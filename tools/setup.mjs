// Installs what the two commands need. Quick when nothing is missing; uses nothing but Node.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

process.chdir(fileURLToPath(new URL('..', import.meta.url)))

requireNode()
installPackages()
if (process.argv.includes('--browser')) await installBrowser()

function requireNode() {
  const [major, minor] = process.versions.node.split('.').map(Number)
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Tandro needs Node 20.19 or newer; this is ${process.versions.node}.`)
  }
}

function installPackages() {
  // npm always writes this file last, so it also tells whether an earlier install was cut short.
  const installed = 'node_modules/.package-lock.json'
  if (existsSync(installed) && statSync(installed).mtimeMs >= statSync('package-lock.json').mtimeMs) return
  console.log('Installing packages ...')
  // NODE_ENV=production would otherwise leave the build tools out.
  // By default npm goes on trying for more than a minute when there is no network.
  if (!run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--fetch-retry-mintimeout=1000'])) {
    fail('The packages could not be installed. Check the connection and try again; `npm ci` tells more.')
  }
}

async function installBrowser() {
  const { findChromium } = await import('./chromium.mjs')
  if (findChromium()) return
  console.log('Installing Chromium for the tests ...')
  if (installFromSystem() && findChromium()) return
  if (run('npx', ['playwright', 'install', '--only-shell', 'chromium']) && findChromium()) return
  fail('No Chromium found. Install one, or name its path in CHROMIUM, and try again.')
}

function installFromSystem() {
  if (process.platform !== 'linux' || process.getuid?.() !== 0) return false
  const install = ['install', '-y', '--no-install-recommends', 'chromium-headless-shell']
  return run('apt-get', install) || (run('apt-get', ['update']) && run('apt-get', install))
}

/** Quietly: whoever calls says in one line what a failure means. */
function run(command, args) {
  return spawnSync(command, args, { stdio: 'ignore', shell: process.platform === 'win32' }).status === 0
}

function fail(message) {
  console.error(message)
  process.exit(1)
}
