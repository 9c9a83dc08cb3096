import type { ComponentProps } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { Banner } from '../ui/alerts/Banner'
import { font } from '../ui/theme/typography'
import ChallengePicker from './ChallengePicker'
import { connectUploadItemError } from './connectUploadMeta'
import { UploadForm } from './UploadForm'

type Props = Omit<ComponentProps<typeof UploadForm>, 'uploadId'> & { id: Id }

/** Everything about one upload that its contributor can tell, and what went wrong with it. */
export function UploadDetails({ id, uploads, ...form }: Props) {
  const t = useTranslation()
  return (
    <>
      <UploadErrorBanner id={id} />
      <View style={styles.information}>
        <Text accessibilityRole="header" style={styles.heading}>
          {t('upload.information')}
        </Text>
        <UploadForm uploadId={id} uploads={uploads} {...form} />
      </View>
      <ChallengePicker key={id} id={id} uploads={uploads} />
      <View style={styles.foot} />
    </>
  )
}

const UploadErrorBanner = connectUploadItemError(
  ({ error }: { error?: string }) => error && <Banner isError icon="md-alert" text={error} />,
)

const styles = StyleSheet.create({
  /** The suggestions under the fields lie over what follows. */
  information: { zIndex: 1 },
  heading: { ...font.headlineH4, color: colors.titleBlack2 },
  /** Room for the keyboard, so that it covers no field. */
  foot: { height: 300 },
})
