// The app for phones. Browsers have Vite.
const { getDefaultConfig } = require('expo/metro-config')
const { answer } = require('./scripts/service')

const { EXPO_PUBLIC_REMOTE_CONFIG_URL: service, NODE_ENV } = process.env
if (NODE_ENV === 'production' && !service?.startsWith('https://'))
  throw new Error(
    'A release for phones needs its service: set EXPO_PUBLIC_REMOTE_CONFIG_URL to an address that begins with https://',
  )

const config = getDefaultConfig(__dirname)

// Tables of texts and drawings become modules.
const modules = ['yml', 'svg']
config.resolver.sourceExts.push(...modules)
config.resolver.assetExts = config.resolver.assetExts.filter((type) => !modules.includes(type))
config.transformer.babelTransformerPath = require.resolve('./scripts/transformer')

// Settings of the build are written into the modules: one from the cache serves only builds with the same settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

// On a phone the app asks the development server for what the service would answer.
config.server.enhanceMiddleware = (metro) => (request, response, next) =>
  answer(request, response) || metro(request, response, next)

// Modules run when something in them is first used: most of what the first script holds waits for a later moment.
// `platform/device` counts on it: it must run after `platform/Insets` has drawn, or it misses the system's bars.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
})
module.exports = config
