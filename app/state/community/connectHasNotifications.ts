import type { AppState } from '..'
import { connect } from '../connect'
import { getPage } from '../lists/list'

/** Whether there is news that the user hasn't seen. The newest comes first. */
export const hasNotifications = ({ myNotifications, myNotificationsCommunity }: AppState) =>
  [myNotifications, myNotificationsCommunity].some(
    ({ pages }) => getPage(1, pages)[0]?.attributes.seen === false,
  )

export const connectHasNotifications = connect((state: AppState) => ({
  hasNotifications: hasNotifications(state),
}))
