import { type ComponentProps, type ReactNode, type Ref, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { type Label, useTranslation } from '../core/texts/translation'
import LocationField from '../ui/fields/LocationField'
import { TitleField } from '../ui/fields/TitleField'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { connectUploadLocation, connectUploadTags, connectUploadTitle } from './connectUploadMeta'
import { TagEditor } from './TagEditor'
import type { TagInputHandle } from './TagInput'

const UploadTitle = connectUploadTitle(TitleField)
const UploadLocation = connectUploadLocation(LocationField)
const UploadTags = connectUploadTags(TagEditor)

type Props = {
  /** The upload that the form describes. */
  uploadId: Id
  uploads: readonly Id[]
  tagInput?: Ref<TagInputHandle>
  onPlacePick?: ComponentProps<typeof LocationField>['onPick']
  /** Called when a field is focused that needs room for suggestions below it. */
  onFieldFocus?: (field: View) => void
}

/** What a contributor tells about an upload. There is nothing to submit: each edit is stored at once. */
export function UploadForm({ uploadId, uploads, tagInput, onPlacePick, onFieldFocus }: Props) {
  const t = useTranslation()
  return (
    <>
      <Field label="translation:upload.titleField">
        <UploadTitle id={uploadId} placeholder={t('upload.add_title')} />
      </Field>
      <Field label="translation:upload.location" isAbove onFocus={onFieldFocus}>
        {(handleFocus) => (
          <UploadLocation key={uploadId} id={uploadId} onPick={onPlacePick} onFocus={handleFocus} />
        )}
      </Field>
      <Field label="translation:upload.tags" onFocus={onFieldFocus}>
        {(handleFocus) => (
          <UploadTags
            key={uploadId}
            id={uploadId}
            input={tagInput}
            allowCopy
            autofocus={false}
            displayTitle={false}
            otherItems={uploads}
            onFocus={handleFocus}
          />
        )}
      </Field>
    </>
  )
}

type FieldProps = {
  label: Label
  /** Draws the field above the next one, which its suggestions must cover. */
  isAbove?: boolean
  onFocus?: (field: View) => void
  children: ReactNode | ((handleFocus: () => void) => ReactNode)
}

function Field({ label, isAbove = false, onFocus, children }: FieldProps) {
  const t = useTranslation()
  const field = useRef<View>(null)
  const handleFocus = () => field.current && onFocus?.(field.current)
  return (
    // A view of its own: on phones, a `zIndex` within plain views also counts against what is outside of them.
    <View ref={field} collapsable={false} style={[styles.field, isAbove && styles.above]}>
      <View style={styles.heading}>
        <Text style={styles.label}>{t(label)}</Text>
        <Text style={styles.optional}>{t('upload.optional_subtitle')}</Text>
      </View>
      {typeof children === 'function' ? children(handleFocus) : children}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { marginTop: units.spacing },
  above: { zIndex: 1 },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: units.spacing },
  label: { ...font.bodyMBold, color: colors.titleBlack2 },
  optional: { ...font.bodyS, color: colors.textGrey },
})
