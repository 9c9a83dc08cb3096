import type { AppState } from '..'
import { connect } from '../connect'
import { getPage } from '../lists/list'

/** Whether the user has a notification that they haven't seen. Each list begins with the newest one. */
export const hasNotifications = ({ myNotifications, myNotificationsCommunity }: AppState) =>
  [myNotifications, myNotificationsCommunity].some(
    ({ pages }) => getPage(1, pages)[0]?.attributes.seen === false,
  )

export const connectHasNotifications = connect((state: AppState) => ({
  hasNotifications: hasNotifications(state),
}))
