import { useEffect, useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet } from 'react-native'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { connect } from '../../state/connect'
import { getSetting } from '../../state/settings'
import { IconButton } from '../../ui/buttons/IconButton'
import { TextButton } from '../../ui/buttons/TextButton'
import { InputField } from '../../ui/fields/InputField'
import { PICKER_WIDTH } from '../../ui/theme/pickers'
import { units } from '../../ui/theme/units'
import { PickerChosenMedia, THUMBNAIL_INSET } from '../attachments/PickerChosenMedia'
import { ComposerFrame } from './ComposerFrame'
import { type Description, isLongEnough, MIN_LENGTH } from './useDescription'

/** In UTF-16 units, as text fields count. */
const MAX_LENGTH = 2000
/** What the margins of the field, its error and its counter take of the height. */
const AROUND_FIELD = 110

type Props = {
  media?: readonly Id[]
  text: Description
  publishLabel: string
  canPublish: boolean
  isSubmitting: boolean
  onPublish: (description: string) => void
  onBack?: () => void
}

/** Where the text of a post is written, and from where it is published. */
function DescriptionStep({
  media,
  text,
  publishLabel,
  canPublish,
  isSubmitting,
  onPublish,
  onBack,
}: Props) {
  const t = useTranslation()
  const isValid = isLongEnough(text.description)
  const [wasRefused, setWasRefused] = useState(false)
  const scroller = useRef<ScrollView>(null)
  /** The height that the keyboard leaves. On a small phone, the first lines of the whole field would be out of sight. */
  const [room, setRoom] = useState(Infinity)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keyboard took some of the room, or gave it back.
  useEffect(() => scroller.current?.scrollToEnd(), [room])

  const handlePublish = () => {
    setWasRefused(!isValid)
    if (isValid) onPublish(text.description.trim())
    else Keyboard.dismiss()
  }
  return (
    <ComposerFrame
      onBack={onBack}
      isUnsaved={text.isUnsaved}
      isSubmitting={isSubmitting}
      action={
        <TextButton
          size="small"
          variant="black"
          label={publishLabel}
          loading={isSubmitting}
          disabled={!canPublish}
          wrapStyle={styles.publish}
          onPress={handlePublish}
        />
      }
      footer={
        <>
          <TextButton
            size="small"
            variant={text.isSample ? 'black' : 'outline'}
            icon="sparkle"
            iconColor={text.isSample ? colors.white : colors.neutralShadow}
            label={t('posts.create.form.inspire_me')}
            disabled={isSubmitting}
            onPress={text.inspire}
          />
          {text.isSample && (
            <IconButton
              name="undo"
              label={t('posts.create.form.undo')}
              disabled={isSubmitting}
              onPress={text.undo}
            />
          )}
        </>
      }
    >
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      >
        <PickerChosenMedia maintainAspectRatio items={media} containerStyle={styles.media} />
        <InputField
          focus
          multiline
          autoCapitalize="sentences"
          placeholder={t('posts.create.form.placeholder')}
          value={text.description}
          maxLength={MAX_LENGTH}
          error={
            wasRefused && !isValid ? t('posts.create.form.error', { count: MIN_LENGTH }) : undefined
          }
          inputStyle={[styles.input, { maxHeight: room - AROUND_FIELD }]}
          // The text can't be edited while it is being sent.
          onChange={isSubmitting ? undefined : text.change}
        />
      </ScrollView>
    </ComposerFrame>
  )
}

export default connect((state) => ({
  isSubmitting: getSetting(state, 'isSubmittingPost') ?? false,
}))(DescriptionStep)

const { spacing } = units

const styles = StyleSheet.create({
  publish: { marginRight: 2 * spacing },
  content: {
    width: '100%',
    maxWidth: PICKER_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: 2 * spacing,
    paddingVertical: spacing,
    gap: 2 * spacing,
  },
  /** Aligns the first thumbnail with the field. */
  media: { marginHorizontal: -THUMBNAIL_INSET },
  input: { height: 200, marginTop: spacing },
})
