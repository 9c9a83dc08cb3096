import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { getSiteLink } from '../core/webLinks'
import { openWebPage } from '../platform/webPage'
import { CheckButton } from '../ui/buttons/CheckButton'
import { pressKeys } from '../ui/buttons/pressKeys'
import { InputHint } from '../ui/fields/Hints'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'

type Props = {
  isAgreed: boolean
  onToggle: () => void
  /** Names the privacy policy, too. */
  withPrivacy?: boolean
  /** Shown once someone has tried to go on without the tick. */
  error?: string | false
  /** The form moves the keyboard focus to this box. */
  isWanted?: boolean
  darkMode?: boolean
}

/** A checkbox for agreeing to the terms, with links to them. */
export function Agreement({ isAgreed, onToggle, withPrivacy, error, isWanted, darkMode }: Props) {
  const t = useTranslation()
  const box = useRef<View>(null)
  useEffect(() => {
    if (isWanted) box.current?.focus()
  }, [isWanted])

  const link = (page: Parameters<typeof getSiteLink>[0], name: string) => (
    <Text
      accessibilityRole="link"
      {...pressKeys}
      style={[styles.link, darkMode && styles.linkDark]}
      onPress={() => openWebPage(getSiteLink(page))}
    >
      {name}
    </Text>
  )
  const [agree, terms, and, policy] = [
    t('common.terms'),
    t('common.terms_2'),
    t('common.terms_3'),
    t('common.terms_4'),
  ]

  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <CheckButton
          ref={box}
          label={`${agree} ${terms}${withPrivacy ? ` ${and} ${policy}` : ''}`}
          isChecked={isAgreed}
          innerColor={darkMode ? colors.white : colors.blue}
          onPress={onToggle}
        />
        <Text style={[styles.text, darkMode && styles.textDark]}>
          <Text aria-hidden onPress={onToggle}>
            {agree}
          </Text>{' '}
          {link('terms-of-service', terms)}
          {withPrivacy && (
            <>
              {` ${and} `}
              {link('privacy-policy', policy)}
            </>
          )}
        </Text>
      </View>
      {error && <InputHint isError>{error}</InputHint>}
    </View>
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  block: { width: '100%', gap: spacing, marginVertical: 2 * spacing },
  row: { flexDirection: 'row', alignItems: 'center' },
  /** The checkbox takes touches well to its right, so the links must lie above that area. */
  text: { ...font.bodyS, flex: 1, zIndex: 2, marginLeft: 1.5 * spacing, color: colors.textMain },
  textDark: { color: colors.midGrey },
  link: { color: colors.black, textDecorationLine: 'underline' },
  linkDark: { color: colors.white },
})
