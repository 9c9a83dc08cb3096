// What the phones' builds need beside `app.json`, and a fixed file can't say.
const { withAndroidManifest } = require('expo/config-plugins')

/** How the paths of `app/core/navigation/links.ts` begin. Android hands over no others; iOS asks the site. */
const linkPaths = [
  '/blog',
  '/challenge',
  '/collection',
  '/communities/ombrix-team',
  '/communities/turkey',
  '/media',
  '/meetup',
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

/** The kits of Facebook and Google, for builds that have ids for them. Apple's needs none. */
function withProviders(config) {
  const plugins = [...config.plugins, 'expo-apple-authentication']
  const google = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID
  if (google) {
    const iosUrlScheme = google.split('.').reverse().join('.')
    plugins.push(['@react-native-google-signin/google-signin', { iosUrlScheme }])
  }
  const facebook = process.env.EXPO_PUBLIC_FACEBOOK_APP_ID
  if (facebook) {
    const options = {
      appID: facebook,
      clientToken: process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN,
      displayName: config.name,
      scheme: `fb${facebook}`,
      isAutoInitEnabled: true,
      // People sign in with it. It follows nobody.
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
 * The system's picker, and the place among those that other apps share with. On iOS that is a program beside the app:
 * both belong to one app group, which must be registered with Apple.
 */
const withFiles = (config) => ({
  ...config,
  plugins: [
    ...config.plugins,
    ['expo-image-picker', { microphonePermission: false }],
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

const languages = {
  en: 'en_us',
  de: 'de_de',
  es: 'es_es',
  fr: 'fr_fr',
  it: 'it_it',
  'pt-BR': 'pt_br',
  ru: 'ru_ru',
  tr: 'tr_tr',
  'zh-Hans': 'zh_cn',
}

/** iOS tells people in the language of their phone why the app asks for something. Android has no place for it. */
function withReasons(config) {
  const read = (folder) => require(`./locales/${folder}/permissions.json`)
  const texts = Object.entries(languages).map(([code, folder]) => [code, { ios: read(folder) }])
  const infoPlist = { ...config.ios.infoPlist, ...read(languages.en) }
  return { ...config, locales: Object.fromEntries(texts), ios: { ...config.ios, infoPlist } }
}

module.exports = ({ config }) =>
  withVisibleApps(withWebLinks(withProviders(withFiles(withReasons(config)))))
