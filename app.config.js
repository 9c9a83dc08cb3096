// What the phones' builds need beside `app.json`, but can't be written in a JSON file.
const { readdirSync, readFileSync, writeFileSync } = require('node:fs')
const { join } = require('node:path')
const {
  CodeGenerator,
  withAndroidManifest,
  withFinalizedMod,
  withMainActivity,
} = require('expo/config-plugins')

/**
 * How the paths of `app/core/navigation/links.ts` begin. Android hands over no others; iOS asks the site. The pages of
 * articles and meetups (`/blog/…`, `/meetups/…`) are missing: their addresses name no id, so they open in the browser.
 */
const linkPaths = [
  '/challenge',
  '/collection',
  '/communities/ombrix-team',
  '/communities/turkey',
  '/media',
  '/meetup/',
  '/milestone',
  '/monthlystats',
  '/notifications',
  '/post',
  '/profile',
  '/time2value',
  '/timetovalue',
  '/user',
  '/yearinreview',
]

/** Links to the service's site open in the app. Phones grant that only to a site that speaks https. */
function withWebLinks(config) {
  const address = process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL
  if (!address?.startsWith('https://')) return config
  const host = new URL(address).hostname
  const links = {
    action: 'VIEW',
    autoVerify: true,
    category: ['BROWSABLE', 'DEFAULT'],
    data: linkPaths.map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
  }
  return {
    ...config,
    ios: { ...config.ios, associatedDomains: [`applinks:${host}`] },
    android: { ...config.android, intentFilters: [links] },
  }
}

/** The SDKs of Facebook and Google, for builds that have ids for them. Apple's needs none. */
function withProviders(config) {
  const plugins = [...config.plugins, 'expo-apple-authentication']
  const google = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID
  if (google) {
    const iosUrlScheme = google.split('.').reverse().join('.')
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }])
  }
  const facebook = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID
  if (facebook) {
    const clientToken = process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN
    if (!clientToken)
      throw new Error(
        'Facebook knows the app by an id and a client token: beside EXPO_PUBLIC_FACEBOOK_APP_ID, set EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN',
      )
    const options = {
      appID: facebook,
      clientToken,
      displayName: config.name,
      scheme: `fb${facebook}`,
      isAutoInitEnabled: true,
      // The SDK is there for signing in only, and must not track anybody.
      autoLogAppEventsEnabled: false,
      advertiserIDCollectionEnabled: false,
      iosUserTrackingPermission: false,
    }
    plugins.push(['react-native-fbsdk-next', options])
  }
  return { ...config, plugins }
}

const mimeTypes = ['image/*', 'video/*']

/**
 * Lists the app in the share sheets of other apps. On iOS, that takes an app extension: it and the app belong to one
 * app group, which must be registered with Apple.
 */
const withShareIntake = (config) => ({
  ...config,
  plugins: [
    ...config.plugins,
    [
      'expo-sharing',
      {
        ios: {
          enabled: true,
          appGroupId: `group.${config.ios.bundleIdentifier}`,
          activationRule: { supportsImageWithMaxCount: 25, supportsMovieWithMaxCount: 25 },
        },
        android: {
          enabled: true,
          singleShareMimeTypes: mimeTypes,
          multipleShareMimeTypes: mimeTypes,
        },
      },
    ],
  ],
})

/** An iPhone's share sheet shows the name that the extension has in Xcode, which its plugin can't change. */
const withShareName = (config) =>
  withFinalizedMod(config, [
    'ios',
    (ios) => {
      const file = join(ios.modRequest.platformProjectRoot, 'expo-sharing-extension/Info.plist')
      const name = /(?<=<key>CFBundleDisplayName<\/key>\s*<string>)[^<]*/
      const content = readFileSync(file, 'utf8').replace(name, config.name)
      writeFileSync(file, content)
      return ios
    },
  ])

const forgetIntent = `\
    val isReturning = savedInstanceState != null ||
      (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isReturning) intent.action = android.content.Intent.ACTION_MAIN`

/**
 * Android reopens a recent app with the intent that once started it: the same link would open again, and the same files
 * would be shared again.
 */
const withIntentsOnce = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = CodeGenerator.mergeContents({
      src: android.modResults.contents,
      newSrc: forgetIntent,
      tag: 'intents-once',
      anchor: /super\.onCreate\(/,
      offset: 0,
      comment: '//',
    })
    android.modResults.contents = contents
    return android
  })

/** Push messages reach Android by way of Firebase, which knows the app by this file. */
const withFirebase = (config) => ({
  ...config,
  android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_FILE },
})

const named = (name) => ({ $: { 'android:name': name } })

/** Since version 11, Android says of every app that isn't named here that it is not installed. */
const withVisibleApps = (config) =>
  withAndroidManifest(config, (android) => {
    const schemes = ['https', ...config.ios.infoPlist.LSApplicationQueriesSchemes]
    android.modResults.manifest.queries = [
      {
        package: [named('com.instagram.android')],
        intent: schemes.map((scheme) => ({
          action: [named('android.intent.action.VIEW')],
          data: [{ $: { 'android:scheme': scheme } }],
        })),
      },
    ]
    return android
  })

/** The codes of iOS for languages that it doesn't call by the first two letters of ours. */
const iosCodes = { pt_br: 'pt-BR', zh_cn: 'zh-Hans' }

/** The reasons that iOS shows when the app asks for a permission, in the phone's language. Android shows none. */
function withReasons(config) {
  const read = (folder) => require(`./locales/${folder}/permissions.json`)
  const folders = readdirSync(join(__dirname, 'locales')).filter((name) => /^.._..$/.test(name))
  const texts = folders.map((folder) => [
    iosCodes[folder] ?? folder.slice(0, 2),
    { ios: read(folder) },
  ])
  const infoPlist = { ...config.ios.infoPlist, ...read('en_us') }
  return { ...config, locales: Object.fromEntries(texts), ios: { ...config.ios, infoPlist } }
}

const plugins = [
  withReasons,
  withShareIntake,
  withProviders,
  withWebLinks,
  withFirebase,
  withVisibleApps,
  withShareName,
  withIntentsOnce,
]

module.exports = ({ config }) => plugins.reduce((result, complete) => complete(result), config)
