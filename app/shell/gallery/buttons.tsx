/*
 * Lays out the text, icon, check, radio and link buttons to be looked at and pressed. The matrix
 * takes its rows and columns from the theme's own tables, so a variant or size added there appears
 * here without an edit. One handler, made in Buttons and handed to the matrix and to many of the
 * single buttons, raises the counter at the top, which shows that a press has arrived. The check
 * and radio buttons change state of their own instead.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import type { TextButtonProps } from '../../ui/buttons/TextButton'
import {
  type ButtonSize,
  type ButtonVariant,
  buttonColors,
  textButtonSizes,
} from '../../ui/theme/buttons'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  CheckButton,
  CloseButton,
  IconButton,
  LinkButton,
  RadioButton,
  TextButton,
} from '../components'
import type { Group } from './group'

/**
 * Object.keys is typed as string[], so the cast restores the record's key type. It holds only
 * while the object has no keys beyond those its type names. Keys come in the order in which the
 * table lists them, which is also the order on screen.
 */
const keysOf = <Key extends string>(record: Record<Key, unknown>) => Object.keys(record) as Key[]
const variants: ButtonVariant[] = keysOf(buttonColors)
const sizes: ButtonSize[] = keysOf(textButtonSizes)

/**
 * With the sizes tiny, small and medium, say, the columns are "tiny, padded", "small", "medium",
 * "disabled" and "busy": tiny is filtered out of the plain sizes because the first entry covers
 * it. The names serve as React keys, so they must differ from each other. Matrix spreads look
 * before variant, label and onPress, so a look can't change those three.
 */
const columns: readonly { name: string; look: TextButtonProps }[] = [
  // This size has no padding of its own.
  { name: 'tiny, padded', look: { size: 'tiny', style: { paddingHorizontal: units.spacing } } },
  ...sizes.filter((size) => size !== 'tiny').map((size) => ({ name: size, look: { size } })),
  { name: 'disabled', look: { disabled: true } },
  { name: 'busy', look: { loading: true } },
]

/** Backgrounds for the variants that wouldn't show on white. */
const grounds: Partial<Record<ButtonVariant, string>> = {
  white: colors.neutral500,
  glass: colors.neutral800,
}

/** Each variant in each size and state. */
const Matrix = ({ onPress }: { onPress: () => void }) => (
  <ScrollView horizontal contentContainerStyle={styles.matrix}>
    <View style={styles.line}>
      <View style={styles.head} />
      {columns.map(({ name }) => (
        <View key={name} style={styles.cell}>
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </View>
    {variants.map((variant) => (
      <View key={variant} style={styles.line}>
        <Text style={[styles.head, styles.name]}>{variant}</Text>
        <View style={[styles.cells, { backgroundColor: grounds[variant] }]}>
          {columns.map(({ name, look }) => (
            <View key={name} style={styles.cell}>
              <TextButton
                {...look}
                variant={variant}
                label="Go"
                accessibilityLabel={`Go: ${variant}, ${name}`}
                onPress={onPress}
              />
            </View>
          ))}
        </View>
      </View>
    ))}
  </ScrollView>
)

/**
 * The first word alone has 30 letters, which puts wrapping and shortening to the test in a column
 * at most 358 wide.
 */
const long = 'Benachrichtigungseinstellungen zurücksetzen und neu beginnen'

/**
 * A press goes up through onPress, changes count and renders the group again, matrix included. The
 * disabled and busy buttons of the matrix and the disabled heart get the handler too, so a press
 * that came through in spite of their state would show in the count.
 */
function Buttons() {
  const [count, setCount] = useState(0)
  const [isChecked, setIsChecked] = useState(true)
  // Holds the label of the selected radio button. One value for the group means that choosing
  // "Videos" also deselects "Photos"; a start value that matched neither name would leave both
  // empty.
  const [choice, setChoice] = useState('Photos')
  // Works from the count of the current render: at 4 it sets 5, and the next render makes a new
  // press that knows 5.
  const press = () => setCount(count + 1)

  return (
    <>
      <Text style={font.bodyM}>{`Pressed: ${count}`}</Text>
      <Matrix onPress={press} />
      <View style={styles.row}>
        <TextButton label="After the label" icon="arrowRight" onPress={press} />
        <TextButton
          label="Before the label"
          icon="download"
          iconRight={false}
          iconStyle={{ marginLeft: 0, marginRight: units.spacing }}
          onPress={press}
        />
      </View>
      <View style={styles.column}>
        <TextButton variant="black" fullWidth label={long} onPress={press} />
        <TextButton variant="black" fullWidth leftText icon="chevronRight" label={long} />
        <TextButton
          variant="secondary"
          fullWidth
          labelLineCount={2}
          label={long}
          textSize="small"
          onPress={press}
        />
        <TextButton fullWidth label="Likes" labelSuffix="1.2k" evenSpacedLabel onPress={press} />
      </View>
      <View style={styles.row}>
        <IconButton name="heart" label="Like" onPress={press} />
        <IconButton name="heart" label="Like, small" size="small" onPress={press} />
        <IconButton name="heart" label="Like, disabled" disabled onPress={press} />
        <IconButton name="share" label="Share" style={styles.bordered} onPress={press} />
        <IconButton name="md-lock" label="Lock, from the icon font" onPress={press} />
        <CloseButton onClose={press} />
      </View>
      <View style={styles.choices}>
        <CheckButton
          label="Remember"
          isChecked={isChecked}
          onPress={() => setIsChecked(!isChecked)}
        />
        <CheckButton label="Ticked, disabled" isChecked disabled />
        <CheckButton label="Empty, disabled" disabled />
      </View>
      <View style={styles.choices} accessibilityRole="radiogroup">
        {['Photos', 'Videos'].map((name) => (
          <RadioButton
            key={name}
            label={name}
            isSelected={choice === name}
            onPress={() => setChoice(name)}
          />
        ))}
        <RadioButton label="People, disabled" disabled />
      </View>
      <View style={styles.row}>
        <LinkButton to="https://example.org" label="A page outside" />
        <LinkButton to="javascript:alert(1)" label="No address" />
        <LinkButton to="https://example.org" label="As a button" asButton variant="white" />
      </View>
    </>
  )
}

export const buttons: Group = { name: 'Buttons', Group: Buttons }

/**
 * The matrix is a table made of fixed widths. The heading row and each variant's row begin with a
 * head of 80, followed by cells of 104, so the third column starts at 80 + 2 × 104 = 288 in both.
 * A variant without an entry in grounds gets an undefined background, and the white of the matrix
 * shows through.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 2 * units.spacing },
  /** Checkboxes take touches far to their right. */
  choices: { flexDirection: 'row', alignItems: 'center', gap: 8 * units.spacing },
  matrix: { flexDirection: 'column', padding: units.spacing, backgroundColor: colors.white },
  line: { flexDirection: 'row', alignItems: 'center' },
  head: { width: 80 },
  cells: { flexDirection: 'row', borderRadius: units.borderRadius },
  cell: { alignItems: 'center', justifyContent: 'center', width: 104, padding: units.spacing / 2 },
  name: { ...font.buttonTiny, color: colors.textMain },
  column: { gap: units.spacing, maxWidth: 358 },
  bordered: { borderWidth: 1, borderRadius: units.borderRadius, padding: units.spacing },
})
