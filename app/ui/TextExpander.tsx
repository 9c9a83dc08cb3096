import { useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { bold, font } from './theme/typography'

type Props = {
  description?: string | null
  /** How many characters and lines show first. */
  limit?: number
  lines?: number
  style?: StyleProp<TextStyle>
}

/** A text that shows its beginning until someone wants to read on. */
export function TextExpander({ description, limit = 300, lines = 3, style }: Props) {
  const t = useTranslation()
  const [isExpanded, setIsExpanded] = useState(false)
  if (typeof description !== 'string') return null

  const text = description.trim()
  const isLong = text.length > limit || text.split('\n').length > lines
  if (!isLong || isExpanded) return <Text style={style}>{`${text}  `}</Text>
  return (
    <Text style={style}>
      {`${shorten(text, limit, lines)}... `}
      <Text accessibilityRole="button" style={styles.more} onPress={() => setIsExpanded(true)}>
        {t('common.read_more')}
      </Text>{' '}
    </Text>
  )
}

function shorten(text: string, limit: number, lines: number) {
  const start = text.slice(0, limit).split('\n').slice(0, lines).join('\n')
  // The text must not end with half an emoji (the first of two surrogates).
  return start.replace(/[\uD800-\uDBFF]$/, '')
}

const styles = StyleSheet.create({
  more: { ...font.bodyM, ...bold, color: colors.neutralShadow },
})
