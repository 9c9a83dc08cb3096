import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { colors } from '../../core/colors'
import { CloseButton } from '../../ui/buttons/CloseButton'
import { MarkdownView } from '../../ui/markdown/MarkdownView'
import { ScrollableModal } from '../../ui/modals/ScrollableModal'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useWindow } from '../../ui/theme/useWindow'
import { markdownStyles } from '../challengeLayout'

type Props = { isOpen: boolean; onClose: () => void; title?: string; description?: string }

/** The whole description of a challenge. */
export function AboutSheet({ isOpen, onClose, title, description = '' }: Props) {
  const initialPosition = Math.trunc(useWindow().shorter / 3)
  return (
    <ScrollableModal
      isOpen={isOpen}
      onClose={onClose}
      initialPosition={initialPosition}
      style={styles.sheet}
      render={({ gestureRef, setScrollRef, ...scroll }) => (
        <>
          <View style={styles.head}>
            <Text accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
            <CloseButton size={units.size.icon.tiny} onClose={onClose} />
          </View>
          <ScrollView
            {...scroll}
            ref={setScrollRef}
            style={styles.page}
            // The foot of the sheet is out of sight until the sheet is pulled up.
            contentContainerStyle={[styles.text, { paddingBottom: initialPosition }]}
          >
            <MarkdownView styles={markdownStyles}>{description}</MarkdownView>
          </ScrollView>
        </>
      )}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 0 },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 2 * spacing,
    paddingHorizontal: 3 * spacing,
    paddingBottom: 2 * spacing,
  },
  title: { ...font.headlineH3, color: colors.titleBlack2, flex: 1 },
  page: { flex: 1 },
  text: { paddingHorizontal: 3 * spacing },
})
