// `npm start`: the web app and the local service on one address.
import { spawn } from 'node:child_process'
import { readdirSync } from 'node:fs'
import { installPackages, run, unlessDone } from './prepare.mjs'

const build = 'dist/web'
const sources = [
  ...['index.html', 'index.ts', 'app', 'locales', 'app.json'],
  ...['package-lock.json', 'vite.config.mjs', 'scripts'],
  ...readdirSync('.').filter((name) => name.startsWith('.env')),
]
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))

installPackages()
unlessDone(`${build}/.built`, { sources, settings }, () => {
  console.log('Building the web app …')
  run('npm', ['run', '--silent', 'export', '--', '--outDir', build, '--logLevel', 'warn'])
})

const server = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts', build], {
  stdio: 'inherit',
})
server.on('exit', (code) => process.exit(code ?? 0))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal))
