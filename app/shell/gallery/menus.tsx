/*
 * Shows a selector and an option list with short, long, empty and disabled entries. The first
 * selector is controlled: `onSelect` stores the picked value in `feed`, which goes back in as
 * `value` and is printed beside it. The second selector and the option list keep no state here.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Icon, OptionList, OptionListHeading, OptionListItem, Selector } from '../components'
import type { Group } from './group'

/**
 * Two rows share this one element, which works because a React element is an immutable description
 * and not a mounted instance.
 */
const chevron = <Icon name="chevronRight" size={units.size.icon.tiny} />

function Menus() {
  // Holds the `value` of an option and not its label, so the text first reads “Chosen: all”.
  const [feed, setFeed] = useState('all')
  return (
    <>
      <View style={styles.row}>
        <Selector
          options={[
            { value: 'all', label: 'All posts', icon: 'home' },
            { value: 'following', label: 'People I follow', icon: 'heart' },
            { value: 'long', label: 'Benachrichtigungseinstellungen der Gemeinschaft' },
          ]}
          value={feed}
          onSelect={setFeed}
        />
        <Selector options={[{ value: 1, label: 'The only one' }]} value={1} />
        <Text style={font.bodyS}>{`Chosen: ${feed}`}</Text>
      </View>
      <OptionList>
        <OptionListHeading text="ACCOUNT" />
        <OptionListItem title="Language" subtitle="Deutsch" after={chevron} />
        <OptionListItem
          title="Benachrichtigungseinstellungen für die gesamte Gemeinschaft"
          subtitle="Jeden zweiten Donnerstag, wenn es etwas Neues gibt"
          after={chevron}
        />
        <OptionListItem title="Empty value" subtitle="" />
        <OptionListItem title="Disabled" disabled />
      </OptionList>
    </>
  )
}

export const menus: Group = { name: 'Menus', Group: Menus }

/**
 * Wrapping lets the selectors and the text move to a new line when the long label leaves no room.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: units.spacing },
})
