/*
 * Shows modal sheets in several configurations, each behind a button. `Example` owns the open
 * state and passes it to a render function, which places the sheet and its contents. Closing takes
 * one of two paths: the sheet calls `onClose`, which is counted, or the contents call `close`,
 * which is not. The printed number thus tells whether a sheet reported its closing by itself.
 */
import { type ReactNode, useState } from 'react'
import { FlatList, StyleSheet, Text, TextInput, View } from 'react-native'
import { colors } from '../../core/colors'
import type { ScrollableContent } from '../../ui/modals/ScrollableModal'
import { getModals } from '../../ui/theme/modals'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Modal, ScrollableModal, TextButton } from '../components'
import type { Group } from './group'

/**
 * Has the names of the modals' own props, so an example can spread it straight into a sheet.
 */
type Given = { isOpen: boolean; onClose: () => void }
/**
 * `close` comes as a separate argument so that a button in the contents can close the sheet
 * without raising the count.
 */
type ExampleProps = { name: string; children: (sheet: Given, close: () => void) => ReactNode }

/** A button that opens a sheet, and how often the sheet has called `onClose`. */
function Example({ name, children }: ExampleProps) {
  // Each example has its own state, so opening one leaves the others as they are.
  const [isOpen, setIsOpen] = useState(false)
  const [closings, setClosings] = useState(0)
  const close = () => setIsOpen(false)
  // The updater function counts each call, even several before the next render: two calls from 0
  // give 2, where `closings + 1` would give 1. A sheet that reports one closing twice therefore
  // shows up in the number.
  const handleClose = () => {
    close()
    setClosings((count) => count + 1)
  }
  // The render function runs while the sheet is closed too. The sheet usually stays mounted and
  // learns of its closing through `isOpen`, which gives it the chance to animate.
  return (
    <>
      <TextButton label={name} onPress={() => setIsOpen(true)} />
      <Text style={styles.count}>{`${name}: closed ${closings} times`}</Text>
      {children({ isOpen, onClose: handleClose }, close)}
    </>
  )
}

type PromptProps = { title: string; text: string; onDone: () => void }

/**
 * Shared contents of the sheets. It knows nothing of the sheet around it and reports the press
 * through `onDone`, which the examples connect to the uncounted `close`.
 */
function Prompt({ title, text, onDone }: PromptProps) {
  const { modalStyles } = getModals()
  return (
    <>
      <View style={modalStyles.heading}>
        <Text accessibilityRole="header" style={modalStyles.title}>
          {title}
        </Text>
        <Text style={[modalStyles.subtitle, modalStyles.subtitleWrap]}>{text}</Text>
      </View>
      <TextButton variant="black" fullWidth label="Done" wrapStyle={styles.last} onPress={onDone} />
    </>
  )
}

/**
 * Used where a sheet has a backdrop. The one without a backdrop has its own text, since there is
 * nothing beside it to touch.
 */
const text = 'A button, a touch beside it, a swipe, Escape and a step back close it.'
const longTitle = 'Benachrichtigungseinstellungen zurücksetzen?'
const longText =
  'Если вы продолжите, настройки уведомлений будут восстановлены по умолчанию, и вы снова начнёте получать сообщения обо всех событиях сообщества.'

/**
 * Most examples leave the sheet mounted and change `isOpen`. “Sheet that its owner removes”
 * instead unmounts it in the same render that closes it, so the sheet gets no render with `isOpen`
 * false. “List that grows” ignores `close`, as its contents have no button. The last example omits
 * `coverScreen` and sits in a box of fixed height, to show a sheet within part of a page.
 */
function Sheets() {
  return (
    <View style={styles.examples}>
      <Example name="Sheet">
        {(sheet, close) => (
          <Modal coverScreen {...sheet}>
            <Prompt title="A sheet" text={text} onDone={close} />
          </Modal>
        )}
      </Example>
      <Example name="Sheet with long texts">
        {(sheet, close) => (
          <Modal coverScreen {...sheet}>
            <Prompt title={longTitle} text={longText} onDone={close} />
          </Modal>
        )}
      </Example>
      <Example name="Sheet with a field">
        {(sheet, close) => (
          <Modal coverScreen {...sheet}>
            <TextInput autoFocus accessibilityLabel="Name" style={styles.field} />
            <Prompt title="What is your name?" text={text} onDone={close} />
          </Modal>
        )}
      </Example>
      <Example name="Sheet that its owner removes">
        {(sheet, close) =>
          sheet.isOpen && (
            <Modal coverScreen {...sheet}>
              <Prompt title="Gone at once" text={text} onDone={close} />
            </Modal>
          )
        }
      </Example>
      <Example name="Contents of their own">
        {(sheet, close) => (
          <Modal coverScreen customContents {...sheet}>
            <View style={[getModals().modalStyles.box, styles.panel]}>
              <Prompt title="Choose" text={text} onDone={close} />
            </View>
          </Modal>
        )}
      </Example>
      <Example name="Sheet without a backdrop">
        {(sheet, close) => (
          <Modal coverScreen backdrop={false} {...sheet} style={styles.bare}>
            <Prompt title="The page goes on" text="A button and a swipe close it." onDone={close} />
          </Modal>
        )}
      </Example>
      <Example name="List that grows">
        {(sheet) => (
          <ScrollableModal
            coverScreen
            {...sheet}
            render={(content) => <GrowingList {...content} />}
          />
        )}
      </Example>
      <View style={styles.screen}>
        <Example name="Sheet within a screen">
          {(sheet, close) => (
            <Modal {...sheet} style={styles.low}>
              <Prompt title="Only here" text={text} onDone={close} />
            </Modal>
          )}
        </Example>
      </View>
    </View>
  )
}

/**
 * Both the initial length and the step, so the list grows from 30 to 60 to 90 and has no upper
 * limit.
 */
const PAGE = 30

/** A list that loads its next page when its end is near. */
function GrowingList({ setScrollRef, onContentSizeChange, onScroll }: ScrollableContent) {
  // `onEndReached` adds to the count of its own render. If it fires twice before the next one,
  // both calls turn 30 into 60, and no page is skipped.
  const [count, setCount] = useState(PAGE)
  // The ref and both handlers belong to the modal and must reach the list, since they are its
  // connection to the scrolling content. The numbered names are unique, so the rows keep their
  // keys as the list grows.
  return (
    <FlatList
      ref={setScrollRef}
      tabIndex={0}
      data={Array.from({ length: count }, (_, index) => `Person ${index + 1}`)}
      keyExtractor={(name) => name}
      renderItem={({ item }) => <Text style={styles.person}>{item}</Text>}
      ListHeaderComponent={
        <Text accessibilityRole="header" style={getModals().modalStyles.title}>
          People
        </Text>
      }
      onContentSizeChange={onContentSizeChange}
      onScroll={onScroll}
      onEndReached={() => setCount(count + PAGE)}
    />
  )
}

export const sheets: Group = { name: 'Sheets', Group: Sheets }

/**
 * `low` and `bare` set `minHeight` to 0 because a larger minimum would win over their fixed
 * height.
 */
const styles = StyleSheet.create({
  examples: { alignItems: 'flex-start', gap: units.spacing },
  count: { ...font.bodyS, color: colors.textMain },
  last: { marginVertical: units.modalPaddingHorizontal },
  field: { ...font.bodyM, padding: units.spacing, backgroundColor: colors.fieldBgLight },
  panel: { marginBottom: 0 },
  screen: {
    width: '100%',
    height: 480,
    padding: units.headerSpacing,
    backgroundColor: colors.alienLight,
  },
  low: { minHeight: 0, height: 300 },
  bare: { minHeight: 0, height: 240, backgroundColor: colors.sunshineLight },
  person: { ...font.bodyM, paddingVertical: 2 * units.spacing },
})
