import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import { getMyCollections } from '../core/actions'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { isSignedIn } from '../state/users/auth'
import { getInterest } from '../state/users/me'
import { TextButton } from '../ui/buttons/TextButton'
import { EmptyState } from '../ui/loading/EmptyState'
import { type ScrollableContent, ScrollableModal } from '../ui/modals/ScrollableModal'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { useToggle } from '../ui/toggles/useToggle'
import { useIsKeyboardShown } from '../ui/useIsKeyboardShown'
import { CollectionList } from './CollectionList'
import CreateCollectionForm from './CreateCollectionForm'
import { connectMyCollections } from './connectMyCollections'

/** Lets members save a medium to their collections. It opens with the toggle "collect". */
export function CollectPrompt() {
  const { isOpen, onClose } = useToggle('collect')
  const isMember = useSelector(isSignedIn)
  const isTyping = useIsKeyboardShown(true)
  if (!isMember) return null
  return (
    <ScrollableModal
      coverScreen
      // The form needs all the room above the keyboard: its buttons would lie behind the keys.
      initialPosition={isTyping ? 0 : undefined}
      isOpen={isOpen}
      onClose={onClose}
      render={(content) => <Choice {...content} />}
    />
  )
}

/** The collections that are there, or the form for a new one. */
function Choice(content: ScrollableContent) {
  const t = useTranslation()
  const mediaId = useSelector(getInterest)
  const [isNew, setIsNew] = useState(false)
  const { gestureRef: _, setScrollRef, ...scroll } = content
  const showList = () => setIsNew(false)
  if (!isNew) return <OwnCollections {...content} onNew={() => setIsNew(true)} />
  return (
    <ScrollView
      {...scroll}
      ref={setScrollRef}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={styles.scrolled}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {t('collection.create_new')}
      </Text>
      <CreateCollectionForm
        focus
        mediaId={mediaId}
        style={styles.form}
        onSuccess={showList}
        onCancel={showList}
      />
    </ScrollView>
  )
}

const MyCollections = connectMyCollections(CollectionList)

function OwnCollections({
  gestureRef: _,
  onNew,
  ...scroll
}: ScrollableContent & { onNew: () => void }) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const mediaId = useSelector(getInterest)
  const [width, setWidth] = useState(0)
  useEffect(() => void dispatch(getMyCollections()), [dispatch])
  return (
    <View style={styles.list} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <MyCollections
        {...scroll}
        size="small"
        mediaId={mediaId}
        width={width}
        style={styles.content}
        empty={<EmptyState icon="collection" text={t('collection.no_collections')} />}
      >
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('collection.save_to')}
          </Text>
          <TextButton
            fullWidth
            size="large"
            variant="black"
            label={t('collection.create_new')}
            onPress={onNew}
          />
          <Text style={styles.subtitle}>{t('collection.your_collections')}</Text>
        </View>
      </MyCollections>
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  title: { ...font.headlineH4, color: colors.titleBlack2, marginBottom: 2 * spacing },
  subtitle: { ...font.bodyMBold, color: colors.neutralBlack, marginTop: 3 * spacing },
  /** Undoes the margins that the cards have for a whole screen. Small cards have one more at their right. */
  list: { flex: 1, marginLeft: -spacing, marginRight: -2 * spacing },
  /** Half of the sheet is out of sight at first, so the text for an empty or failed list must stand at the top. */
  content: { flexGrow: 0 },
  header: { paddingLeft: spacing, paddingRight: 2 * spacing },
  /** Room for the focus outline of the fields and buttons. */
  scroller: { marginHorizontal: -spacing },
  scrolled: { paddingHorizontal: spacing },
  form: {
    // The label of the first field shows above it.
    marginTop: 2 * spacing,
    paddingBottom: units.modalPadding + units.size.bottomInset,
  },
})
