const fs = require('node:fs')
const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const tsx = require('tsx/cjs/api')

const config = getDefaultConfig(__dirname)

// Tables of texts and drawings become modules.
const modules = ['yml', 'svg']
config.resolver.sourceExts.push(...modules)
config.resolver.assetExts = config.resolver.assetExts.filter((type) => !modules.includes(type))
config.resolver.assetExts.push('woff2')
config.transformer.babelTransformerPath = require.resolve('./scripts/transformer')

// Settings of the build are written into the modules: one from the cache serves only builds with the same settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

// The local back end answers on the app's own origin, so `expo start --web` is the one development command.
// It is loaded at the first request (exports never need it) and again after each change under backend/.
const serverDir = path.join(__dirname, 'backend')
let api
config.server.enhanceMiddleware = (metro) => {
  fs.watch(serverDir, { recursive: true }, () => (api = undefined)).unref()
  return (req, res, next) => {
    if (!api) {
      for (const key of Object.keys(require.cache))
        if (key.startsWith(serverDir + path.sep)) delete require.cache[key]
      api = tsx.require('./backend/api.ts', __filename).api
    }
    return api(req, res) || metro(req, res, next)
  }
}
// Modules run when something in them is first used: most of what the first script holds waits for a later moment.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})
module.exports = config
