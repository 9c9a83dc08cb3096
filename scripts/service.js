/** The local service, for the development servers of both bundlers: it answers a request, or says false. */
const fs = require('node:fs')
const path = require('node:path')
const tsx = require('tsx/cjs/api')

const folder = path.join(__dirname, '..', 'backend')
let api

/** Builds never get here, so nothing is loaded before the first request; and again after each change. */
function load() {
  const isOurs = (file) => file.startsWith(folder + path.sep)
  for (const file of Object.keys(require.cache).filter(isOurs)) delete require.cache[file]
  const watcher = fs.watch(folder, { recursive: true }, () => {
    watcher.close()
    api = undefined
  })
  watcher.unref()
  return tsx.require('../backend/api.ts', __filename).api
}

module.exports.answer = (request, response) => {
  api ??= load()
  return api(request, response)
}
