// `npm run dev`: like `npm start`, with live reload.
import { spawn } from 'node:child_process'
import { installPackages } from './prepare.mjs'

installPackages()
const vite = ['node_modules/vite/bin/vite.js', '--configLoader', 'native']
const bundler = spawn(process.execPath, vite, { stdio: 'inherit' })
bundler.on('exit', (code) => process.exit(code ?? 0))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => bundler.kill(signal))
