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

module.exports = ({ config }) => withVisibleApps(withWebLinks(config))
