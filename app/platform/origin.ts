import { type TurboModule, TurboModuleRegistry } from 'react-native'

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL?: string }
}

const findBundle = () => TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL

/** The web origin that delivered the app. On phones only an app in development has one: Metro, with our service in it. */
export const pageOrigin: string | undefined = __DEV__
  ? /^https?:\/\/[^/]+/.exec(findBundle() ?? '')?.[0]
  : undefined
