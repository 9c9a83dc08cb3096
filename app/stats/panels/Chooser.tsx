/*
 * Shows either a button with the chosen label or the list of options, never both. `isOpen` decides
 * which, and the `current` ref is handed to whichever control stands for the chosen value, so that
 * one effect can move the focus after each switch. The chosen value itself belongs to the parent:
 * a press closes the list and reports the option through `onChange`.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, type View } from 'react-native'
import { colors } from '../../core/colors'
import { TextButton } from '../../ui/buttons/TextButton'
import { FlipIn } from '../../ui/FlipIn'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { getEscapeProps } from './escape'

/**
 * Labels serve as React keys, so they must differ within one list. Values are compared with `===`,
 * so an object has to be the same instance as the one in `options`.
 */
type Props<Value> = {
  options: readonly { value: Value; label: string }[]
  value: Value
  /** One below the other, for long names. */
  isStacked?: boolean
  /** Also called for the value that is chosen already. */
  onChange: (value: Value) => void
}

/** An inline select: a button that says what is chosen, and opens the options in its place. */
export function Chooser<Value>({ options, value, isStacked = false, onChange }: Props<Value>) {
  const [isOpen, setIsOpen] = useState(false)
  // Points to the closed button, or to the chosen option while the list is open. If no option has
  // the value, it is empty once the list opens and no focus is moved.
  const current = useRef<View>(null)
  // The pressed button has unmounted, so the keyboard focus moves to the one in its place.
  const isFirst = useRef(true)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the button and the options replace each other.
  useEffect(() => {
    // Skipped on the first run, as otherwise a chooser would grab the focus as soon as its page
    // appears. Effects run after the refs are set, so the new control is already there.
    if (!isFirst.current) current.current?.focus()
    isFirst.current = false
  }, [isOpen])

  // A value that matches no option leaves the button without a label.
  if (!isOpen) {
    return (
      <TextButton
        ref={current}
        aria-expanded={false}
        variant="white"
        label={options.find((option) => option.value === value)?.label}
        labelStyle={styles.label}
        icon="chevronDown"
        iconColor={colors.darkGrey}
        wrapStyle={styles.closed}
        style={styles.button}
        onPress={() => setIsOpen(true)}
      />
    )
  }
  return (
    <FlipIn
      accessibilityRole="radiogroup"
      {...getEscapeProps(() => setIsOpen(false))}
      style={[styles.options, isStacked ? styles.stacked : styles.beside]}
    >
      {options.map((option) => (
        <TextButton
          key={option.label}
          ref={option.value === value ? current : undefined}
          accessibilityRole="radio"
          aria-checked={option.value === value}
          variant="white"
          label={option.label}
          labelAdjustFontSizeToFit
          labelStyle={styles.label}
          fullWidth
          wrapStyle={!isStacked && styles.equal}
          style={[styles.option, option.value === value && styles.active]}
          onPress={() => {
            // Closing does not wait for the parent: the list also closes if `onChange` leaves the
            // value unchanged.
            setIsOpen(false)
            onChange(option.value)
          }}
        />
      ))}
    </FlipIn>
  )
}

const { spacing } = units

/**
 * `stacked` follows `options` in the style array, so its 260 replaces the maximum width of 400.
 * Each option has a border of 2 in its own background colour; `active` only recolours it, so
 * choosing shifts nothing.
 */
const styles = StyleSheet.create({
  closed: { alignSelf: 'center' },
  button: {
    height: units.buttonHeightSmall,
    paddingHorizontal: 2 * spacing,
    backgroundColor: colors.borderGrey,
  },
  label: { ...font.bodySBold, color: colors.titleBlack },
  options: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 400,
    gap: spacing,
    padding: spacing,
    borderRadius: units.borderRadiusMedium,
    backgroundColor: colors.borderGrey,
  },
  beside: { flexDirection: 'row' },
  stacked: { maxWidth: 260 },
  equal: { flex: 1 },
  option: {
    height: 46,
    paddingHorizontal: spacing,
    borderWidth: 2,
    borderColor: colors.fieldBgLight,
    backgroundColor: colors.fieldBgLight,
  },
  active: { borderColor: colors.activeHighlight },
})
