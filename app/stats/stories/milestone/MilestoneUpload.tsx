import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'
import { type Action, navigate, openToggle, UPLOAD_LIMIT_CHECK } from '../../../core/actions'
import type { Id } from '../../../core/api'
import { colors } from '../../../core/colors'
import { useTranslation } from '../../../core/texts/translation'
import type { AppState } from '../../../state'
import { connect } from '../../../state/connect'
import { getItems } from '../../../state/lists/listView'
import { isUploading } from '../../../state/uploads/uploads'
import { canUpload, getDailyUploadLimits } from '../../../state/users/me'
import { Button } from '../../../ui/buttons/Button'
import { Icon } from '../../../ui/Icon'
import { centered } from '../../../ui/theme/centered'
import { bodyLineHeightMultiplier, font } from '../../../ui/theme/typography'
import { units } from '../../../ui/theme/units'
import { AnimatedImageRow } from '../kit/AnimatedImageRow'
import { Moving } from '../kit/Moving'
import { fadeIn } from '../kit/motion'
import { Rising } from '../kit/Rising'
import { pick, surround } from '../kit/rows'
import { slideStyles } from '../kit/slideStyles'
import { Text } from '../kit/Text'

type Props = {
  myMedia: readonly Id[]
  mayUpload: boolean
  /** Called when the prompt to upload opens. */
  onActionTrack?: () => void
}

/** Asks for the next upload. */
export function MilestoneUpload({ myMedia, mayUpload, onActionTrack }: Props) {
  const t = useTranslation()
  const { dispatch, getState } = useStore<AppState, Action>()

  function handlePress() {
    const state = getState()
    if (isUploading(state)) return dispatch(navigate('Upload'))
    if (getDailyUploadLimits(state).remaining === 0) return dispatch({ type: UPLOAD_LIMIT_CHECK })
    dispatch(openToggle('upload'))
    onActionTrack?.()
  }
  return (
    <View style={slideStyles.wrap}>
      {myMedia.length > 0 && <Grid ids={myMedia} />}
      <View style={slideStyles.shade} />
      <View style={slideStyles.contentOuter}>
        <Rising delay={100} style={slideStyles.contentWrap}>
          <Text style={[slideStyles.content, slideStyles.onPictures, styles.subtitle]}>
            {t('milestones.upload.subtitle')}
          </Text>
        </Rising>
        {mayUpload && (
          <Rising delay={200} style={slideStyles.contentWrap}>
            <Button onPress={handlePress} style={styles.button}>
              <Icon name="plus" color="#1C1B1F" />
              <Text style={styles.label}>{t('milestones.upload.action')}</Text>
            </Button>
          </Rising>
        )}
      </View>
    </View>
  )
}

export default connect((state: AppState) => ({
  myMedia: getItems(state, 'myMedia'),
  mayUpload: canUpload(state),
}))(MilestoneUpload)

/** One of the latest uploads, among empty cards that stand for the next ones. */
function Grid({ ids }: { ids: readonly Id[] }) {
  const [rows] = useState(() => surround(pick(ids.slice(0, 15)).data[0] ?? ''))
  return (
    <Moving motion={fadeIn()} aria-hidden style={styles.grid}>
      {rows.map((data) => (
        <AnimatedImageRow key={data.join()} data={data} isAnimated={false} />
      ))}
    </Moving>
  )
}

const styles = StyleSheet.create({
  // Its medium stands above the texts.
  grid: { marginBottom: 160 },
  subtitle: { fontSize: 24, lineHeight: 24 * bodyLineHeightMultiplier, color: colors.white },
  button: {
    ...centered,
    flexDirection: 'row',
    gap: units.spacing,
    width: 257,
    height: 50,
    marginTop: 32,
    borderRadius: units.borderRadius,
    backgroundColor: colors.white,
  },
  label: { ...font.bodyM, color: colors.blacker },
})
