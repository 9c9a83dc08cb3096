import { type ReactNode, useEffect } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { addToCollection, clearError, MY_COLLECTIONS_CREATE } from '../core/actions'
import type { Id } from '../core/api'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { connect } from '../state/connect'
import { getFormError } from '../state/errors'
import { FormAlerts } from '../ui/alerts/FormAlerts'
import { CheckButton } from '../ui/buttons/CheckButton'
import { TextButton } from '../ui/buttons/TextButton'
import { createForm, type FormProps, type Submission } from '../ui/fields/createForm'
import { InputField } from '../ui/fields/InputField'
import { Icon } from '../ui/Icon'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

/** How many characters of a description the service keeps. */
const MAX_DESCRIPTION = 191

type Values = { title: string; description: string; isPrivate: boolean }
type Own = {
  /** Focuses the first field when the form is mounted. */
  focus?: boolean
  onCancel?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Why the service refused the last try. */
  refusal: ReturnType<typeof getFormError>
  onClearError: (index?: number) => void
}

/** Names a new collection. What was entered stays until the service has made it. */
export function CollectionForm({
  focus,
  onCancel,
  style,
  children,
  refusal,
  onClearError,
  title,
  isPrivate,
  validate,
  working,
  getField,
  createToggle,
  handleSubmit,
}: Own & FormProps<Values>) {
  const t = useTranslation()
  // The errors belong to one form only, so they are cleared when a form is mounted or unmounted.
  useEffect(() => {
    onClearError()
    return () => onClearError()
  }, [onClearError])

  const submit = working ? undefined : handleSubmit
  const field = { errors: refusal.errors, returnKeyType: 'go', onSubmitEditing: submit } as const
  return (
    <View role="form" style={[styles.form, style]}>
      {children}
      <FormAlerts displayInline errors={refusal.error_messages} clearError={onClearError} />
      <InputField
        {...getField('title')}
        {...field}
        label={t('collection.create.title')}
        autoCapitalize="sentences"
        validate={validate}
        focus={focus}
        style={styles.field}
      />
      <InputField
        {...getField('description')}
        {...field}
        label={t('collection.create.description')}
        autoCapitalize="sentences"
        maxLength={MAX_DESCRIPTION}
        style={[styles.field, styles.counted]}
      />
      <View style={styles.private}>
        <CheckButton
          label={t('collection.create.isPrivate')}
          size={25}
          isChecked={isPrivate}
          onPress={createToggle('isPrivate')}
        />
        <Icon name="lock" size={units.size.icon.small} />
        <Text
          aria-hidden
          allowFontScaling={false}
          style={styles.label}
          onPress={createToggle('isPrivate')}
        >
          {t('collection.create.isPrivate')}
        </Text>
      </View>
      <TextButton
        fullWidth
        variant="primary"
        label={t('collection.create.action')}
        disabled={!title}
        loading={working}
        onPress={handleSubmit}
      />
      {onCancel && (
        <TextButton
          fullWidth
          variant="outline"
          label={t('common.cancel')}
          // The answer to the pending request would close the next form.
          disabled={working}
          onPress={onCancel}
        />
      )}
    </View>
  )
}

const create = ({ title, description, isPrivate, ...meta }: Submission<Values>) =>
  ({
    type: MY_COLLECTIONS_CREATE,
    payload: { title, description: description || null, private: isPrivate },
    meta,
  }) as const

type Owner = {
  /** The medium that the new collection begins with. */
  mediaId?: Id
  onSuccess?: () => void
}

export default connect(
  (state) => ({ refusal: getFormError(state, 'collections') }),
  {
    add: addToCollection,
    onSubmit: create,
    onClearError: (index?: number) => clearError('collections', index),
  },
  ({ refusal }, { add, ...handlers }, { mediaId, onSuccess, ...own }: Owner) => ({
    ...own,
    ...handlers,
    refusal,
    onSuccess(made: unknown) {
      onSuccess?.()
      if (mediaId !== undefined) add(mediaId, (made as { id: Id }).id)
    },
  }),
)(
  createForm<Own, Values>(CollectionForm, { title: '', description: '', isPrivate: false }, [
    'title',
  ]),
)

const { spacing } = units

const styles = StyleSheet.create({
  form: { gap: 2 * spacing },
  /** Together with the gap, this leaves room for the field's label. */
  field: { marginTop: spacing },
  counted: { marginBottom: -spacing },
  private: { flexDirection: 'row', alignItems: 'center', gap: spacing },
  label: { ...font.bodyM, flex: 1, color: colors.textMain },
})
