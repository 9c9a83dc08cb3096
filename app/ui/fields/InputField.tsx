import { type ReactNode, useId, useState } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputKeyPressEvent,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { Icon, type IconName } from '../Icon'
import { fieldStyles } from '../theme/fields'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import { ClearButton } from './ClearButton'
import { type FieldErrors, getErrors, Hints } from './Hints'
import { useCaretAtEnd } from './useCaretAtEnd'
import { useFocusRequests } from './useFocusRequests'
import { isBlank } from './validity'

type Handed = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'blurOnSubmit'
  | 'multiline'
  | 'onKeyPress'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
  | 'secureTextEntry'
  | 'selectTextOnFocus'
  | 'textContentType'
>

export type InputFieldProps = Handed & {
  name?: string
  label?: ReactNode
  optional?: boolean
  value?: string | null
  onChange?: (text: string) => void
  onFocus?: () => void
  onBlur?: () => void
  /** Focuses the field when it is mounted. */
  focus?: boolean
  /** The name of the field that the form wants to focus. */
  focusField?: string | null

  /** Points out that the field is empty, unless it is optional. */
  validate?: boolean
  isInvalid?: boolean
  error?: string | null
  errors?: FieldErrors | null
  hint?: string
  /** A rule for the entry. It stays visible below any error or hint. */
  rule?: string

  /** Also shows a counter of the characters. */
  maxLength?: number
  /** The type of the keyboard. */
  type?: TextInputProps['keyboardType']
  disabled?: boolean
  /** Offers to clear the field. */
  showCancel?: boolean
  icon?: IconName
  /** Stands in place of the icon. */
  inner?: ReactNode

  bleed?: boolean
  darkMode?: boolean
  underlined?: boolean
  /** An empty field keeps its label. */
  displayBlankLabel?: boolean
  /** The style of the outer box, which also holds the label and the hints. */
  style?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
  children?: ReactNode
}

/** How many lines of a multiline field are visible. */
const LINES = 4

/** A text field with its label above it, and errors and hints below it. */
export function InputField({
  name,
  label,
  optional = false,
  value,
  onChange,
  onFocus,
  onBlur,
  onKeyPress,
  focus = false,
  focusField,
  validate = false,
  isInvalid = false,
  error,
  errors,
  hint,
  rule,
  maxLength = 0,
  multiline = false,
  type,
  disabled = false,
  showCancel = false,
  icon,
  inner,
  bleed = false,
  darkMode = false,
  underlined = false,
  displayBlankLabel = false,
  style,
  inputStyle,
  children,
  ...props
}: InputFieldProps) {
  const t = useTranslation()
  const hintId = useId()
  const [isFocused, setIsFocused] = useState(focus)
  const input = useFocusRequests(name, focusField)
  useCaretAtEnd(input, focus && multiline)

  const text = value ?? ''
  const isEmpty = text === ''
  const isMissing = validate && !optional && isBlank(text)
  const serverErrors = getErrors(errors, name)
  const isWrong = isInvalid || isMissing || Boolean(error) || Boolean(serverErrors)
  const hasIcon = Boolean(icon || inner)
  const looksBlank = isEmpty && !displayBlankLabel
  const shownLabel =
    typeof label === 'string' && label && optional ? t('fields.optional', { label }) : label
  const hasLabel = Boolean(shownLabel) && !(underlined && hasIcon)
  const labelText = typeof shownLabel === 'string' ? shownLabel : undefined

  const handleFocus = () => {
    setIsFocused(true)
    onFocus?.()
  }
  const handleBlur = () => {
    setIsFocused(false)
    onBlur?.()
  }
  /**
   * In a browser a field stops its key events before they reach the page: Escape blurs it, so that the page gets the
   * next one. A sheet around the field handles Escape before the field, and closes at once.
   */
  const handleKeyPress = (event: TextInputKeyPressEvent) => {
    onKeyPress?.(event)
    if (event.nativeEvent.key === 'Escape' && !event.defaultPrevented) input.current?.blur()
  }
  const handleClear = () => {
    onChange?.('')
    input.current?.focus()
  }
  /** ARIA attributes for browsers, which the types of React Native don't have. */
  const description = {
    'aria-invalid': isWrong,
    'aria-describedby': hintId,
    'aria-required': validate && !optional,
  }

  return (
    <View
      style={[
        styles.block,
        // Room for the label is there before it shows: typing must not move the page.
        !hasLabel && styles.unlabelled,
        underlined && styles.underlined,
        style,
      ]}
    >
      <View
        style={[
          fieldStyles.base,
          bleed && fieldStyles.baseBleed,
          underlined && styles.line,
          darkMode && fieldStyles.baseDarkMode,
          isFocused && !bleed && (darkMode ? fieldStyles.isFocusedDarkMode : fieldStyles.isFocused),
          disabled && [fieldStyles.isDisabled, styles.disabled],
          isWrong && fieldStyles.isInvalid,
          underlined && fieldStyles.baseUnderlined,
          styles.box,
          multiline && styles.tall,
        ]}
      >
        {hasLabel && (
          <View
            style={[
              fieldStyles.label,
              isWrong && fieldStyles.isInvalidLabel,
              looksBlank && fieldStyles.isBlankLabel,
              underlined && fieldStyles.labelUnderlined,
            ]}
          >
            {labelText ? (
              <Text style={[fieldStyles.labelText, isWrong && fieldStyles.isInvalidLabelText]}>
                {labelText}
              </Text>
            ) : (
              shownLabel
            )}
          </View>
        )}
        <View
          style={[
            fieldStyles.inputWrap,
            fieldStyles.inputWrapInner,
            looksBlank && !isWrong && fieldStyles.isBlankInputWrap,
            multiline && styles.tall,
          ]}
        >
          <TextInput
            ref={input}
            id={name}
            accessibilityLabel={labelText || props.placeholder}
            accessibilityHint={error ?? hint ?? rule}
            placeholder={labelText}
            placeholderTextColor={colors.textTertiary}
            autoCapitalize="none"
            underlineColorAndroid="transparent"
            {...props}
            {...description}
            value={text}
            // Phones complete an address with a blank, which services take for a part of it.
            onChangeText={(entry) => onChange?.(type === 'email-address' ? entry.trim() : entry)}
            onFocus={handleFocus}
            onBlur={handleBlur}
            onKeyPress={handleKeyPress}
            autoFocus={focus}
            editable={!disabled}
            keyboardType={type}
            maxLength={maxLength || undefined}
            multiline={multiline}
            numberOfLines={multiline ? LINES : undefined}
            style={[fieldStyles.input, styles.input, multiline && styles.lines, inputStyle]}
          />
          {showCancel && !hasIcon && !isEmpty && (
            <ClearButton isFieldFocused={isFocused} darkMode={darkMode} onPress={handleClear} />
          )}
          {inner ?? (icon && <Icon name={icon} size={units.size.icon.small} style={styles.icon} />)}
        </View>
        {children}
      </View>
      <Hints
        id={hintId}
        blank={isMissing}
        bleed={bleed}
        error={error}
        errors={serverErrors}
        hint={hint}
        rule={rule}
        label={label}
      />
      {maxLength > 0 && (
        <View style={[fieldStyles.counterWrap, styles.counter]}>
          <Text style={[font.bodyS, fieldStyles.hintText]}>{`${text.length}/${maxLength}`}</Text>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { width: '100%', marginTop: fieldStyles.base.marginTop },
  unlabelled: { marginTop: fieldStyles.isBlank.marginTop },
  underlined: { marginTop: fieldStyles.baseUnderlined.marginTop },
  box: { marginTop: 0 },
  /** The box around it shows the focus. */
  input: { outlineWidth: 0 },
  line: { backgroundColor: colors.transparent, borderColor: colors.borderGrey },
  disabled: { borderColor: colors.midGrey },
  icon: { alignSelf: 'center', marginLeft: units.spacing },
  /** As near to the field as a hint. */
  counter: { marginTop: -units.spacing, marginBottom: units.spacing },
  tall: { height: 'auto' },
  lines: {
    height: 'auto',
    minHeight: LINES * font.bodyS.lineHeight,
    marginTop: 2 * units.spacing,
    lineHeight: font.bodyS.lineHeight,
    textAlignVertical: 'top',
  },
})
