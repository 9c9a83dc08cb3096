import { StyleSheet, Text, View } from 'react-native'
import { shortenLargeNumber } from '../../core/texts/numbers'
import { useTranslation } from '../../core/texts/translation'
import { Button } from '../../ui/buttons/Button'
import { commentStyles } from '../../ui/theme/comments'
import { units } from '../../ui/theme/units'

type Props = { count: number; onPress?: () => void }

/** Stands above the comments of a post, with their number. */
export function CommentsTitle({ count, onPress }: Props) {
  const t = useTranslation()
  const title = (
    <Text accessibilityRole={onPress ? undefined : 'header'} style={commentStyles.title}>
      {t('posts.comments.title')}
    </Text>
  )
  return (
    <View style={styles.row}>
      {onPress ? <Button onPress={onPress}>{title}</Button> : title}
      <View style={commentStyles.counterWrap}>
        <Text style={commentStyles.counter}>{shortenLargeNumber(count)}</Text>
      </View>
      <View style={commentStyles.counterLine} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    marginBottom: 2 * units.spacing,
  },
})
