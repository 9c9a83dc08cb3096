import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getNotifications, getNotificationsCommunity } from '../../core/actions'
import type { Notification as Item } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { PagedList } from '../../ui/loading/PagedList'
import type { AnimatedListProps } from '../../ui/scrolling/AnimatedList'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Notification } from './Notification'

type Props = Paging &
  Pick<AnimatedListProps<Item>, 'onScroll' | 'contentContainerStyle'> & {
    items: readonly Item[]
    empty: ReactNode
    /** Stands above the news, if there is any. */
    header?: ReactElement
  }

/** The list of notifications. A heading stands above those that the user has seen before. */
function List({ items, header, contentContainerStyle, ...props }: Props) {
  const firstSeen = items.findIndex(({ attributes }) => attributes.seen)
  return (
    <PagedList
      {...props}
      items={items}
      ListHeaderComponent={items.length > 0 ? header : undefined}
      keyExtractor={({ id }) => id}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      renderItem={({ item, index }) => (
        <>
          {index === firstSeen && <Earlier />}
          <Notification item={item} />
        </>
      )}
    />
  )
}

function Earlier() {
  const t = useTranslation()
  return (
    <Text accessibilityRole="header" style={styles.earlier}>
      {t('common.earlier')}
    </Text>
  )
}

const connectNotifications = mapForScrollLoad('myNotifications', getNotifications)
const connectNotificationsCommunity = mapForScrollLoad(
  'myNotificationsCommunity',
  getNotificationsCommunity,
)
export const NotificationList = connectNotifications(List)
export const NotificationListCommunity = connectNotificationsCommunity(List)

const { spacing, size } = units

const styles = StyleSheet.create({
  content: {
    width: '100%',
    maxWidth: 720,
    alignSelf: 'center',
    paddingBottom: size.navClearanceBottom,
  },
  earlier: {
    ...font.headlineH5,
    fontSize: 12,
    color: colors.textTertiary,
    marginBottom: spacing,
    marginLeft: 2 * spacing,
    marginTop: 2 * spacing,
  },
})
