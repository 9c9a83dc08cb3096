import { createServer, type Server } from 'node:http'
import { resolve } from 'node:path'
import { createApi } from './api'
import { sendBuild } from './build'
import { describeSignIn, type Settings } from './settings'

/** Serves an exported web build and the service on one origin. Port 0 takes a free port. */
export function serve(dir: string, port = 0, settings?: Partial<Settings>): Promise<Server> {
  const api = createApi(settings)
  const root = resolve(dir)
  const server = createServer((request, response) => {
    if (!api(request, response)) void sendBuild(root, request, response)
  })
  const host = process.env['HOST'] ?? '127.0.0.1'
  return new Promise((ready, fail) => {
    server.once('error', fail).listen(port, host, () => ready(server))
  })
}

if (require.main === module) {
  // The service removes the uploads at the `exit` event, and a signal alone ends a process without it.
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit())
  const port = Number(process.env['PORT'] ?? 8081)
  serve(process.argv[2] ?? 'dist/web', port).then(
    () => {
      console.log(`http://localhost:${port}`)
      console.log(describeSignIn())
    },
    (error) => {
      const isTaken = error.code === 'EADDRINUSE'
      console.error(isTaken ? `Something else uses port ${port}. Set PORT to another one.` : error)
      process.exit(1)
    },
  )
}
