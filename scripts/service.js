/** The local service, for the development servers of both bundlers. */
const fs = require('node:fs')
const path = require('node:path')
const tsx = require('tsx/cjs/api')

const folder = path.join(__dirname, '..', 'backend')
let api

/** Hot reload: after a change in the folder, the next request loads it anew. Builds don't run the service. */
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

/** The service is a lazy singleton: without this, the first request starts it. */
const start = () => {
  api ??= load()
  return api
}

/** Returns `false` if the address belongs to the app. */
const answer = (request, response) => start()(request, response)

module.exports = { start, answer }
