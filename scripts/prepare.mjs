// What `npm start` and `npm test` do first. Both run on a fresh checkout, so nothing here needs a package.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

// An older Node would end in an error that doesn't name it.
const { engines } = JSON.parse(readFileSync(new URL('../package.json', import.meta.url), 'utf8'))
const oldest = engines.node.replace('>=', '')
if (process.versions.node.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`Ombrix needs Node ${oldest} or later, and this is ${process.versions.node}.`)
  process.exit(1)
}

process.chdir(join(import.meta.dirname, '..'))

/** Makes the tools quiet, and keeps them from contacting any host but the package registry. */
export const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

export function installPackages() {
  if (hasPackages()) return
  console.log('Installing packages …')
  run('npm', ['ci', '--no-audit', '--no-fund'])
}

/** npm notes in `node_modules` what it has installed. It leaves out packages for other systems, which are optional. */
function hasPackages() {
  const note = 'node_modules/.package-lock.json'
  if (!existsSync(note)) return false
  const [wanted, installed] = ['package-lock.json', note].map(
    (file) => JSON.parse(readFileSync(file, 'utf8')).packages,
  )
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || installed[path]?.version === version,
  )
}

/** Skips work that is up to date. `stamp` holds the hash of the sources and settings that it was done for. */
export function unlessDone(stamp, { sources, settings }, work) {
  const state = fingerprint(sources, settings)
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === state) return
  work()
  writeFileSync(stamp, state)
}

export function run(command, args) {
  const { status, error } = spawnSync(command, args, {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
    env,
  })
  if (status === 0) return
  console.error(error?.message ?? `This failed: ${command} ${args.join(' ')}`)
  process.exit(1)
}

function fingerprint(sources, settings) {
  const hash = createHash('sha256').update(process.version)
  hash.update(JSON.stringify(settings.sort()))
  for (const file of sources.filter(existsSync).flatMap(filesIn)) {
    hash.update(file).update(readFileSync(file))
  }
  return hash.digest('hex')
}

function filesIn(path) {
  if (statSync(path).isFile()) return [path]
  return readdirSync(path)
    .sort()
    .flatMap((name) => filesIn(join(path, name)))
}
