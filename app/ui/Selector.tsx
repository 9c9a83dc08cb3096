import { useRef, useState } from 'react'
import {
  Modal,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../core/colors'
import { useBackPress } from '../core/navigation/focus'
import { useSecondTap } from '../platform/secondTap'
import { Button } from './buttons/Button'
import { Icon, type IconName } from './Icon'
import { font } from './theme/typography'
import { units } from './theme/units'

type Option<Value> = { value: Value; label: string; icon?: IconName }
type Options<Value> = readonly [Option<Value>, ...Option<Value>[]]

type Props<Value> = {
  options: Options<Value>
  value: Value
  /** The button shows the icon of the chosen option alone. */
  isCompact?: boolean
  onSelect?: (value: Value) => void
  style?: StyleProp<ViewStyle>
}

const ROW_HEIGHT = 44

/** Where the list opens, in points from the corner of the window. */
type Place = { left: number; top: number }

/** A button with the chosen option, which opens the list of all. */
export function Selector<Value>({ options, value, isCompact, onSelect, style }: Props<Value>) {
  const box = useRef<View>(null)
  const [place, setPlace] = useState<Place | null>(null)
  const close = () => setPlace(null)
  const isChoice = options.length > 1
  const chosen = options.find((option) => option.value === value) ?? options[0]

  const open = () =>
    box.current?.measureInWindow((left, top, _width, height) =>
      setPlace({ left, top: top + height + units.spacing }),
    )
  const handleSelect = (next: Value) => {
    close()
    onSelect?.(next)
  }

  return (
    <View ref={box} collapsable={false}>
      <Button
        accessibilityLabel={chosen.label}
        aria-expanded={place !== null}
        aria-disabled={!isChoice}
        activeOpacity={isChoice ? 0.8 : 1}
        hitSlop={units.spacing}
        style={[styles.button, !isChoice && styles.single, style]}
        onPress={isChoice ? open : undefined}
      >
        {isCompact && chosen.icon ? (
          <Icon name={chosen.icon} size={20} color={colors.neutral700} />
        ) : (
          <Text numberOfLines={1} style={styles.chosen}>
            {chosen.label}
          </Text>
        )}
        {isChoice && <Icon name="chevronDown" size={16} color={colors.neutral700} />}
      </Button>
      {place && (
        <List
          options={options}
          label={chosen.label}
          value={value}
          place={place}
          onSelect={handleSelect}
          onClose={close}
        />
      )}
    </View>
  )
}

type ListProps<Value> = {
  options: Options<Value>
  label: string
  value: Value
  place: Place
  onSelect: (value: Value) => void
  onClose: () => void
}

/** Covers the window until an option or the area around the list is pressed. */
function List<Value>({ options, label, value, place, onSelect, onClose }: ListProps<Value>) {
  const window = useWindowDimensions()
  const isSecondTap = useSecondTap()
  useBackPress(onClose)
  const bottom = window.height - units.spacing
  const height = options.length * ROW_HEIGHT + 2 * units.spacing
  const top = Math.max(units.spacing, Math.min(place.top, bottom - height))
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      aria-label={label}
      onRequestClose={onClose}
    >
      <View style={[styles.line, { top }]}>
        {/* Gives way to long options: near the edge of the window the list moves over the button. */}
        <View style={[styles.indent, { width: place.left }]} />
        <View accessibilityRole="radiogroup" style={[styles.list, { maxHeight: bottom - top }]}>
          <ScrollView>
            {options.map((option) => (
              <Button
                key={option.label}
                accessibilityRole="radio"
                aria-checked={option.value === value}
                activeOpacity={0.7}
                style={styles.option}
                onPress={() => onSelect(option.value)}
              >
                {option.icon && <Icon name={option.icon} size={20} color={colors.neutral700} />}
                <Text numberOfLines={1} style={styles.label}>
                  {option.label}
                </Text>
                {option.value === value && (
                  <Icon name="tickPlain" size={18} color={colors.neutral700} />
                )}
              </Button>
            ))}
          </ScrollView>
        </View>
      </View>
      {/* This stands after the list, because a browser focuses the first element of a modal. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        style={StyleSheet.absoluteFill}
        onPress={() => isSecondTap() || onClose()}
      />
    </Modal>
  )
}

const text = { ...font.bodyM, color: colors.titleBlack }

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: units.spacing / 2,
    minHeight: 38,
    paddingVertical: units.spacing / 2,
    paddingHorizontal: 2 * units.spacing,
    borderWidth: 1,
    borderColor: colors.neutral400,
    borderRadius: units.borderRadiusXLarge,
    backgroundColor: colors.white,
  },
  single: { backgroundColor: colors.neutral100 },
  chosen: { ...text, flexShrink: 1, minHeight: 28 },
  line: {
    position: 'absolute',
    left: 0,
    right: units.spacing,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  indent: { flexShrink: 1, pointerEvents: 'none' },
  list: {
    minWidth: 150,
    maxWidth: '100%',
    paddingVertical: units.spacing,
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.white,
    shadowColor: colors.neutralBlack,
    shadowOpacity: 0.08,
    shadowRadius: 8,
    shadowOffset: { width: 0, height: 4 },
    elevation: 4,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: units.spacing,
    minHeight: ROW_HEIGHT,
    paddingHorizontal: 2 * units.spacing,
    // The focus outline lies inside the option, because the list would clip it.
    outlineOffset: -2,
  },
  label: { ...text, flexGrow: 1, flexShrink: 1 },
})
