import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { CheckButton } from '../buttons/CheckButton'
import { CloseButton } from '../buttons/CloseButton'
import { IconButton } from '../buttons/IconButton'
import { LinkButton } from '../buttons/LinkButton'
import { RadioButton } from '../buttons/RadioButton'
import { TextButton } from '../buttons/TextButton'
import {
  type ButtonSize,
  type ButtonVariant,
  buttonColors,
  textButtonSizes,
} from '../theme/buttons'
import { font } from '../theme/typography'
import { units } from '../theme/units'
import type { Group } from './group'

const keysOf = <Key extends string>(record: Record<Key, unknown>) => Object.keys(record) as Key[]
const variants: ButtonVariant[] = keysOf(buttonColors)
const sizes: ButtonSize[] = keysOf(textButtonSizes)

const long = 'Benachrichtigungseinstellungen zurücksetzen und neu beginnen'

function Buttons() {
  const [count, setCount] = useState(0)
  const [isChecked, setIsChecked] = useState(true)
  const [choice, setChoice] = useState('Photos')
  const press = () => setCount(count + 1)

  return (
    <>
      <Text style={font.bodyM}>{`Pressed: ${count}`}</Text>
      <View style={styles.row}>
        {variants.map((variant) => (
          <TextButton key={variant} variant={variant} label={variant} onPress={press} />
        ))}
      </View>
      <View style={styles.row}>
        {sizes.map((size) => (
          <TextButton
            key={size}
            variant={size === 'tiny' ? 'plain' : 'primary'}
            size={size}
            icon="arrowRight"
            label={size}
            onPress={press}
          />
        ))}
      </View>
      <View style={styles.row}>
        <TextButton variant="black" label="Disabled" disabled onPress={press} />
        <TextButton variant="black" label="Busy" loading onPress={press} />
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
        <CloseButton onClose={press} />
        <CheckButton
          label="Remember"
          isChecked={isChecked}
          onPress={() => setIsChecked(!isChecked)}
        />
      </View>
      <View style={styles.row} accessibilityRole="radiogroup">
        {['Photos', 'Videos'].map((name) => (
          <RadioButton
            key={name}
            label={name}
            isSelected={choice === name}
            onPress={() => setChoice(name)}
          />
        ))}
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 2 * units.spacing },
  column: { gap: units.spacing, maxWidth: 358 },
  bordered: { borderWidth: 1, borderRadius: units.borderRadius, padding: units.spacing },
})
