import { type ReactNode, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Callbacks } from '../../core/actions'
import { colors } from '../../core/colors'
import { useSecondTap } from '../../platform/secondTap'
import { TextButton, type TextButtonProps } from '../buttons/TextButton'
import { Icon, type IconName } from '../Icon'
import { getModals } from '../theme/modals'
import { MINIMUM_FONT_SCALE } from '../theme/typography'
import { units } from '../theme/units'
import { FittedContent, useFittedScroll } from './FittedContent'
import { ModalView } from './ModalView'
import type { SheetHandle } from './Sheet.types'
import { Succession } from './Succession'

/** Without `onPress`, the button closes the sheet. */
export type Choice = TextButtonProps & { label: string; isCritical?: boolean }

/** One question, or its answer. */
export type Panel = {
  icon?: IconName
  title: string
  subtitle?: string
  alerts?: ReactNode
  choices: readonly Choice[]
}

/** Which panel of a sheet shows. `ask` goes on to the next one only after the service has agreed. */
export function usePanels<Name extends string>(first: Name) {
  const [active, setActive] = useState(first)
  const [isWorking, setIsWorking] = useState(false)
  const show = (name: Name) => setActive(name)

  const ask = (request: (callbacks: Callbacks) => void, next: Name) => {
    setIsWorking(true)
    const stop = () => setIsWorking(false)
    const handleSuccess = () => {
      stop()
      show(next)
    }
    request({ onSuccess: handleSuccess, onReject: stop })
  }
  return { active, show, isWorking, ask }
}

type Props = {
  name: string
  panel: Panel
  isWorking: boolean
  /** Needed if the owner fills only a part of the screen. */
  coverScreen?: boolean
  onClose: () => void
}

/** A sheet that asks step by step. A critical choice has to be confirmed, and then its result is shown. */
export function PanelSheet({ name, panel, isWorking, coverScreen, onClose }: Props) {
  const sheet = useRef<SheetHandle>(null)
  const { modalStyles } = getModals()
  const { scroll, content } = useFittedScroll()
  return (
    <ModalView
      isOpen
      isHeld={isWorking}
      customContents
      coverScreen={coverScreen}
      getModal={sheet}
      scroll={scroll}
      onClose={onClose}
    >
      <Succession name={name}>
        <View style={[modalStyles.box, styles.panel]}>
          <FittedContent content={content} style={styles.content}>
            <PanelView {...panel} isWorking={isWorking} onCancel={() => sheet.current?.close()} />
          </FittedContent>
        </View>
      </Succession>
    </ModalView>
  )
}

function PanelView({
  icon,
  title,
  subtitle,
  alerts,
  choices,
  isWorking,
  onCancel,
}: Panel & { isWorking: boolean; onCancel: () => void }) {
  const { modalStyles } = getModals()
  const centered = icon && styles.centered
  const isSecondTap = useSecondTap()
  return (
    <>
      {icon && (
        <Icon
          name={icon}
          size={units.size.icon.xlarge}
          color={colors.critical}
          style={styles.icon}
        />
      )}
      <Text
        accessibilityRole="header"
        numberOfLines={3}
        adjustsFontSizeToFit
        minimumFontScale={MINIMUM_FONT_SCALE}
        style={[modalStyles.title, centered]}
      >
        {title}
      </Text>
      {subtitle && <Text style={[modalStyles.subtitle, centered]}>{subtitle}</Text>}
      {alerts}
      <View style={styles.choices}>
        {choices.map(({ isCritical = false, onPress = onCancel, ...choice }) => (
          <TextButton
            key={choice.label}
            fullWidth
            variant="outline"
            // Some languages say after the name what happens to its owner.
            labelLineCount={3}
            labelAdjustFontSizeToFit
            labelStyle={isCritical && styles.critical}
            style={styles.choice}
            loading={isCritical && isWorking}
            // The request has been sent already, so it is too late to cancel.
            disabled={!isCritical && isWorking}
            {...choice}
            // "Delete" leads to a question with "Delete" at the same place, which a double tap must not answer.
            onPress={(event) => isSecondTap() || onPress(event)}
          />
        ))}
      </View>
    </>
  )
}

const { spacing, size } = units

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    paddingTop: 3 * spacing,
    paddingBottom: units.modalPaddingHorizontal,
    marginBottom: spacing + size.bottomInset,
  },
  content: { gap: spacing / 2 },
  icon: { alignSelf: 'center', marginBottom: spacing },
  centered: { textAlign: 'center' },
  choices: { gap: spacing, marginTop: spacing },
  /** Room for long names. */
  choice: {
    height: 'auto',
    minHeight: units.buttonHeight,
    paddingVertical: spacing / 2,
    paddingHorizontal: 2 * spacing,
  },
  critical: { color: colors.critical },
})
