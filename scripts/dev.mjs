// `npm run dev`: like `npm start`, with live reload.
import { spawn } from 'node:child_process'
import { env, installPackages } from './prepare.mjs'

installPackages()
const { CI, ...interactive } = env // With it the bundler doesn't watch the files.
const port = process.env.PORT ?? '8081'
const expo = ['node_modules/expo/bin/cli', 'start', '--web', '--port', port]
const bundler = spawn(process.execPath, expo, { stdio: 'inherit', env: interactive })
bundler.on('exit', (code) => process.exit(code ?? 0))
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => bundler.kill(signal))
