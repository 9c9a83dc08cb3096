import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Id } from '../core/api'
import { useTranslation } from '../core/texts/translation'
import { EmptyState } from '../ui/loading/EmptyState'
import { AnimatedScrollView } from '../ui/scrolling/AnimatedScrollView'
import { units } from '../ui/theme/units'
import { connectUploads } from './connectUploads'
import UploadItem from './UploadItem'

type Props = Pick<
  ComponentProps<typeof AnimatedScrollView>,
  | 'onScroll'
  | 'onScrollBeginDrag'
  | 'onScrollEndDrag'
  | 'onMomentumScrollBegin'
  | 'onMomentumScrollEnd'
  | 'ref'
  | 'style'
> & {
  /** Names of files that wait for their upload targets. */
  pending: readonly string[]
  uploads: readonly Id[]
  parentWidth?: number
  itemHeight?: number
  header?: ReactNode
  /** Stands there while nothing is uploaded. */
  empty?: ReactNode
  children?: ReactNode
}

/** Everything that is uploaded, in squares. Only the gallery shows it. */
export function UploadingMedia({
  pending,
  uploads,
  parentWidth = 0,
  itemHeight = units.size.media.small,
  header,
  empty,
  children,
  ...scroll
}: Props) {
  const t = useTranslation()
  const columns = Math.max(1, Math.ceil(parentWidth / itemHeight))
  const side = (parentWidth - 2 * units.spacing) / columns
  const tile = { width: side, marginBottom: units.spacing / 4 }

  if (!pending.length && !uploads.length) {
    return (
      <AnimatedScrollView {...scroll}>
        {header}
        {empty ?? <EmptyState icon="uploadCloud" text={t('upload.no_uploads')} />}
        {children}
      </AnimatedScrollView>
    )
  }
  return (
    <AnimatedScrollView {...scroll} contentContainerStyle={styles.content}>
      {header}
      <View style={styles.grid}>
        {pending.map((name, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a name may be there twice.
          <UploadItem key={`${index}_${name}`} style={tile} />
        ))}
        {uploads.map((id) => (
          <UploadItem key={id} id={id} style={tile} />
        ))}
      </View>
      {children}
    </AnimatedScrollView>
  )
}

export default connectUploads(UploadingMedia)

const styles = StyleSheet.create({
  content: {
    paddingTop: units.spacing,
    paddingLeft: units.spacing,
    paddingBottom: units.size.navClearanceBottom,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
})
