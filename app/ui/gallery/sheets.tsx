import { useState } from 'react'
import { FlatList, Pressable, Text, View } from 'react-native'
import { type ModalProps, ModalView } from '../modals/ModalView'
import { ScrollableModal } from '../modals/ScrollableModal'
import { font } from '../theme/typography'
import type { Group } from './group'

const kinds: Record<string, Partial<ModalProps>> = {
  'Standard sheet': {},
  'Sheet over everything': { coverScreen: true },
}

function Sheets() {
  const [open, setOpen] = useState<string | null>(null)
  const close = () => setOpen(null)
  const rows = Array.from({ length: 60 }, (_, i) => i)
  return (
    <View>
      {[...Object.keys(kinds), 'Scrolling sheet'].map((name) => (
        <Pressable key={name} accessibilityRole="button" onPress={() => setOpen(name)}>
          <Text style={font.bodyM}>{name}</Text>
        </Pressable>
      ))}
      {Object.entries(kinds).map(([name, props]) => (
        <ModalView key={name} {...props} isOpen={open === name} onClose={close}>
          <Text accessibilityRole="header" style={font.headlineH4}>
            {name}
          </Text>
          <Pressable accessibilityRole="button" onPress={close}>
            <Text style={font.bodyM}>Done</Text>
          </Pressable>
        </ModalView>
      ))}
      <ScrollableModal
        isOpen={open === 'Scrolling sheet'}
        onClose={close}
        render={({ setScrollRef, onContentSizeChange, onScroll }) => (
          <FlatList
            ref={setScrollRef}
            data={rows}
            onContentSizeChange={onContentSizeChange}
            onScroll={onScroll}
            renderItem={({ item }) => <Text style={font.headlineH3}>Row {item}</Text>}
          />
        )}
      />
    </View>
  )
}

export const sheets: Group = { name: 'Sheets', Group: Sheets }
