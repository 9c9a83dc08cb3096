import {
  curatedMedia,
  HOME_FAIL,
  HOME_GET,
  HOME_OK,
  myCommunities,
  popularSearch,
  refreshMyMediaApproved,
} from '../core/actions'
import { createFanOut } from '../core/fanOut'

/** What the home screen shows. */
export default createFanOut({ get: HOME_GET, loaded: HOME_OK, failed: HOME_FAIL }, () => [
  myCommunities(),
  refreshMyMediaApproved(),
  curatedMedia(),
  popularSearch(),
])
