// `npm test`: all that a change must pass. Builds and checks run side by side. Tests wait for things, so they
// get the machine to themselves. Each step counts as one result beside the tests in it, and one that never ran
// counts as failed.
import { spawn, spawnSync } from 'node:child_process'
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { env, installPackages } from './prepare.mjs'

const reports = mkdtempSync(join(tmpdir(), 'ombrix-test-'))
const count = { passed: 0, failed: 0 }

const browser = step('a browser for the journeys', findBrowser)
installPackages()

const [web] = await Promise.all([
  step('web build', () =>
    output('npm', ['run', 'export', '--', '--outDir', 'dist/test'], {
      EXPO_PUBLIC_GALLERY: '1',
      EXPO_PUBLIC_REMOTE_CONFIG_URL: '', // Journeys use the local service, whatever `.env` says.
    }),
  ),
  step('start of the android release', startRelease),
  step('ios build', () => exportFor('ios')),
  step('projects of the phones', makeProjects),
  step('types', () => output('npx', ['tsc', '--noEmit'])),
  step('lint', () => output('npx', ['biome', 'ci', '--colors=off', '.'])),
  step('order of the rooms', () => output('npx', ['depcruise', 'app'])),
  step('a user for everything', () => output('npx', ['knip', '--no-progress'])),
])
const chromium = await browser

await tests('tests of logic and components', ['logic', 'ui', 'android'])
await tests('journeys in the browser', ['browser'], () => {
  if (!chromium || !web) throw new Error('There is no browser or no web build to run in.')
  return { CHROMIUM: chromium }
})

rmSync(reports, { recursive: true })
console.log(`${count.passed} passed, ${count.failed} failed`)
process.exit(count.failed ? 1 : 0)

/** Gives what `work` gives, or nothing when it fails; then the end of what it printed is shown. */
async function step(name, work) {
  const start = Date.now()
  try {
    const result = await work()
    count.passed++
    console.log(`✓ ${name} (${Math.round((Date.now() - start) / 1000)} s)`)
    return result
  } catch (error) {
    count.failed++
    console.log(`✗ ${name}\n${error.message.split('\n').slice(-150).join('\n')}`)
  }
}

function tests(name, projects, prepare = () => ({})) {
  const report = join(reports, `${projects.join('-')}.json`)
  // A timer that outlives its test must not keep the run from ending.
  const jest = ['jest', '--forceExit', '--json', `--outputFile=${report}`]
  return step(name, async () => {
    const text = await output('npx', [...jest, '--selectProjects', ...projects], prepare())
    // Journeys that were played again have passed, but someone may want to know why.
    for (const line of text.match(/^↻.*/gm) ?? []) console.log(line)
  }).finally(() => {
    if (!existsSync(report)) return
    const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(
      readFileSync(report, 'utf8'),
    )
    count.passed += numPassedTests
    count.failed += numFailedTests + numRuntimeErrorTestSuites
  })
}

function exportFor(platform, ...options) {
  const args = ['expo', 'export', '--platform', platform, '--output-dir', `dist/${platform}`]
  const settings = { EXPO_PUBLIC_REMOTE_CONFIG_URL: 'https://service.test/config' }
  return output('npx', [...args, ...options], settings)
}

/** Node can start plain script only. The ios build shows that Hermes, the phones' engine, compiles the code. */
async function startRelease() {
  await exportFor('android', '--no-bytecode')
  const folder = 'dist/android/_expo/static/js/android'
  return output('node', ['scripts/startRelease.mjs', join(folder, readdirSync(folder)[0])])
}

/** Makes the Android and iOS projects, in a copy: a developer's own projects stay as they are. */
async function makeProjects() {
  const copy = 'dist/phones'
  const remove = () => rmSync(copy, { recursive: true, force: true })
  remove()
  for (const part of ['app.json', 'app.config.js', 'package.json', 'app/assets', 'locales'])
    cpSync(part, join(copy, part), { recursive: true })
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction')
  writeFileSync(join(copy, 'firebase.json'), '{}')
  const settings = { EXPO_OFFLINE: '1', GOOGLE_SERVICES_FILE: './firebase.json' }
  try {
    const text = await output('npx', ['expo', 'prebuild', '--no-install', copy], settings)
    checkProjects(copy)
    return text
  } finally {
    remove()
  }
}

/** Checks what plugins write into the projects last. If one no longer did, it would only show on a phone. */
function checkProjects(folder) {
  const name = '>Ombrix<'
  const parts = {
    'ios/Ombrix/Info.plist': [name, 'UIApplicationSceneManifest', 'EXExpoAppSceneDelegate'],
    'ios/Ombrix/AppDelegate.swift': ['ExpoReactNativeFactoryProvider'],
    'ios/expo-sharing-extension/Info.plist': [name, 'SupportsImageWithMaxCount'],
    'android/app/src/main/res/values/strings.xml': [name],
    'android/app/src/main/AndroidManifest.xml': [
      'READ_MEDIA_IMAGES" tools:node="remove"',
      'android.intent.action.SEND_MULTIPLE',
    ],
    'android/app/src/main/java/org/ombrix/app/MainActivity.kt': [
      'LAUNCHED_FROM_HISTORY',
      'if (isReturning) intent.action = ',
    ],
    'android/app/google-services.json': ['{}'],
  }
  for (const [file, texts] of Object.entries(parts)) {
    const content = readFileSync(join(folder, file), 'utf8')
    const missing = texts.filter((text) => !content.includes(text))
    if (missing.length) throw new Error(`${file} lacks ${missing.join(' and ')}`)
  }
}

/** What a command printed: given back, or thrown when it fails. */
function output(command, args, settings) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      shell: process.platform === 'win32',
      env: { ...env, ...settings },
    })
    let text = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => (text += data))
    child.on('error', reject)
    child.on('close', (code) => (code === 0 ? resolve(text || ' ') : reject(new Error(text))))
  })
}

/** The path of a browser: CHROMIUM, or the first one found; else one is installed. */
async function findBrowser() {
  const known = [process.env.CHROMIUM, 'chromium', 'chromium-browser', 'google-chrome']
  const find = () => {
    const paths = known.map(
      (name) => name && spawnSync('which', [name], { encoding: 'utf8' }).stdout,
    )
    return paths.find(Boolean)?.trim()
  }

  if (!find() && process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    const quiet = { DEBIAN_FRONTEND: 'noninteractive' }
    await output('apt-get', ['update', '-q'], quiet)
    const packages = ['chromium', 'fonts-liberation']
    await output('apt-get', ['install', '-qy', '--no-install-recommends', ...packages], quiet)
  }
  return find() ?? installOwnBrowser()
}

/** Installs a browser for the journeys alone, where we can't install packages of the system. */
async function installOwnBrowser() {
  await new Promise(setImmediate) // By then our packages are there.
  await output('npx', ['playwright-core', 'install', 'chromium'])
  const { chromium } = await import('playwright-core')
  return chromium.executablePath()
}
