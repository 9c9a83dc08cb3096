import type { Routes } from '../call'
import { signedIn } from '../call'
import { showMe } from '../records/user'

export const users: Routes = {
  'GET /api/v2/me': signedIn((call) => ({ data: showMe(call, call.me) })),
}
