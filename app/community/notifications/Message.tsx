import { Fragment } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useDispatch } from 'react-redux'
import { navigate } from '../../core/actions'
import type { Notification } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { pressKeys } from '../../ui/buttons/pressKeys'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { Texty } from '../../ui/Texty'
import { markdownStyles } from '../../ui/theme/markdown'
import { bold, font } from '../../ui/theme/typography'
import { getActors } from './kinds'

type Props = { item: Notification; onLinkPress: (address: string) => void }

/** The text of a notification as the service wrote it, with links to the people in it. */
export function Message({ item, onLinkPress }: Props) {
  const { attributes, meta } = item
  const { markdown, raw = '' } = attributes.message ?? {}
  if (markdown) {
    return (
      <MarkdownView styles={markdownStyles} onLinkPress={onLinkPress}>
        {markdown}
      </MarkdownView>
    )
  }
  return (
    <Texty
      text={raw}
      meta={meta}
      renderers={{ actors: () => <ActorList actors={getActors(item)} /> }}
      wrappers={{ default: <Text style={styles.value} /> }}
      wrap={Text}
      style={styles.text}
    />
  )
}

/** "Ada, Ben, and 3 others". */
function ActorList({ actors }: { actors: ReturnType<typeof getActors> }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const getConnector = (index: number) => {
    if (index === 0) return ''
    if (actors.length === 2) return t('notifications.connectors.two')
    const isLast = index === actors.length - 1
    return t(isLast ? 'notifications.connectors.last' : 'notifications.connectors.words')
  }
  return actors.map(({ id, attributes: { full_name } }, index) => (
    // The last entry, such as "3 others", has no id.
    <Fragment key={id ?? 'others'}>
      {getConnector(index)}
      {id ? (
        <Text
          accessibilityRole="link"
          {...pressKeys}
          style={styles.person}
          onPress={() => dispatch(navigate('User', { id }))}
        >
          {full_name}
        </Text>
      ) : (
        full_name
      )}
    </Fragment>
  ))
}

const styles = StyleSheet.create({
  text: { ...font.bodyM, color: colors.textSecondary, maxWidth: '100%' },
  value: { ...font.bodyS, color: colors.textMain },
  person: { ...font.bodyMBold, ...bold, color: colors.textMain },
})
