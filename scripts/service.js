/** The local service, for the development servers of both bundlers. */
const fs = require('node:fs')
const path = require('node:path')
const tsx = require('tsx/cjs/api')

const folder = path.join(__dirname, '..', 'backend')
let api

/** Builds never get here: Metro's get no request. After a change in the folder it happens again. */
function load() {
  const isOurs = (file) => file.startsWith(folder + path.sep)
  for (const file of Object.keys(require.cache).filter(isOurs)) delete require.cache[file]
  const watcher = fs.watch(folder, { recursive: true }, () => {
    watcher.close()
    api = undefined
  })
  watcher.unref()
  return tsx.require('../backend/api.ts', __filename).startApi()
}

/** Without it, the first request starts the service. */
const start = () => {
  api ??= load()
  return api
}

/** Says false when the address belongs to the app. */
const answer = (request, response) => start()(request, response)

module.exports = { start, answer }
