import type { Routes } from './call'
import { media } from './calls/media'
import { signIn } from './calls/signIn'
import { users } from './calls/users'
import { control } from './control/control'
import { files } from './files/files'
import { remoteConfig } from './outside/remoteConfig'

/** Every address that the service answers. A new resource adds its table here. */
export const routes: Routes = {
  ...signIn,
  ...users,
  ...media,
  ...files,
  ...remoteConfig,
  ...control,
}
