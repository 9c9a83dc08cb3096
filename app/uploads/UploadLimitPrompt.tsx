import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Arrival } from '../ui/alerts/Arrival'
import { TextButton } from '../ui/buttons/TextButton'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { RadiusValues, units } from '../ui/theme/units'

type Props = {
  uploadLimits: { readonly max?: number; readonly remaining?: number }
  /** How many files someone wants to upload. Without it, the box is about the day as a whole. */
  uploadCount?: number
  isLandscape?: boolean
  /** Shows a lock instead of the button, if the notice can't be dismissed. */
  hideAction?: boolean
}

/** Tells how many uploads a day allows, and warns when there are more. */
export function UploadLimitPrompt({ uploadLimits, ...props }: Props) {
  const { max, remaining } = uploadLimits
  if (max === undefined || remaining === undefined || props.uploadCount === 0) return null
  // A notice that was dismissed comes back when the number of uploads changes.
  return <Notice key={props.uploadCount} {...props} max={max} remaining={remaining} />
}

/** In milliseconds. */
const FADE = 300

type NoticeProps = Omit<Props, 'uploadLimits'> & { max: number; remaining: number }

function Notice({ max, remaining, uploadCount = 0, isLandscape, hideAction }: NoticeProps) {
  const t = useTranslation()
  const [step, setStep] = useState<'shown' | 'leaving' | 'gone'>('shown')
  useEffect(() => {
    if (step !== 'leaving') return
    const end = setTimeout(() => setStep('gone'), FADE)
    return () => clearTimeout(end)
  }, [step])
  if (step === 'gone') return null

  const isOver = remaining <= 0 || remaining < uploadCount
  return (
    <Arrival
      isShown={step === 'shown'}
      isFloating={false}
      style={[styles.box, isOver && styles.boxOver]}
    >
      <View style={styles.texts}>
        <Text style={[styles.title, isOver && styles.titleOver]}>
          {t('upload.limits.max', { max_count: max })}
        </Text>
        <Text style={[styles.text, isOver && styles.textOver]}>
          {t('upload.limits.remaining', { remaining_count: remaining })}
        </Text>
      </View>
      {!isLandscape &&
        (hideAction ? (
          <Icon name="lock" size={40} color={colors.white} />
        ) : (
          <TextButton
            variant="black"
            label={t('upload.limits.action')}
            style={[styles.button, isOver && styles.buttonOver]}
            onPress={() => setStep('leaving')}
          />
        ))}
    </Arrival>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * spacing,
    width: '100%',
    padding: 2 * spacing,
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.neutral300,
  },
  boxOver: { backgroundColor: colors.critical },
  texts: { flex: 1, gap: spacing / 2 },
  title: { ...font.headlineH4, color: colors.black },
  titleOver: { color: colors.white },
  text: { ...font.bodyM, color: colors.textMain },
  textOver: { color: colors.strawberryLight },
  button: { height: 52, paddingHorizontal: 3 * spacing, borderRadius: RadiusValues.CIRCLE },
  buttonOver: { backgroundColor: '#A31545' },
})
