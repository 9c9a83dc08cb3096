import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Spinner } from '../../ui/Spinner'
import { AnimatedScrollView } from '../../ui/scrolling/AnimatedScrollView'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { EmptyGrid } from './EmptyGrid'
import type { LongListProps } from './LongList.types'

/** What every grid takes that goes on while it is scrolled. */
export type PagedProps = Pick<
  LongListProps<unknown>,
  'header' | 'footer' | 'style' | 'onScroll' | 'setScrollRef'
> & {
  /** Shown when there is nothing, and nothing to wait for. */
  empty?: ReactNode
  /** There is a next page, and it can be asked for now. */
  ready?: boolean
  working?: boolean
  offline?: boolean
  onTrigger?: () => void
}

export function GridFoot({ working, offline, footer }: PagedProps) {
  const t = useTranslation()
  if (offline) return <Text style={styles.offline}>{t('common.offline_waiting')}</Text>
  return (
    <View style={styles.foot}>
      {working && <Spinner size="small" />}
      {footer}
    </View>
  )
}

/** In place of a grid that has no media. */
export function GridWithout({
  header,
  working,
  offline,
  ready,
  empty,
  style,
  onScroll,
  setScrollRef,
}: PagedProps) {
  const t = useTranslation()
  const content = () => {
    if (working) return <Spinner style={styles.spinner} />
    if (offline) return <EmptyGrid icon="ios-flash-outline" text={t('common.offline')} />
    return !ready && empty
  }
  return (
    <AnimatedScrollView
      ref={setScrollRef}
      contentContainerStyle={style}
      onScroll={onScroll}
      scrollEventThrottle={16}
    >
      {header}
      {content()}
    </AnimatedScrollView>
  )
}

const styles = StyleSheet.create({
  foot: { marginTop: units.spacing, marginBottom: 200 },
  offline: {
    ...font.bodyM,
    color: colors.textGrey,
    marginVertical: units.spacing,
    textAlign: 'center',
  },
  spinner: { ...centered, flex: 1 },
})
