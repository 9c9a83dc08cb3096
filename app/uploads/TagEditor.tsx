import { type Ref, useCallback, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Id, Tag } from '../core/api'
import { colors } from '../core/colors'
import { MEDIA_TAG_LIMIT } from '../core/config'
import { useTranslation } from '../core/texts/translation'
import { copyText } from '../platform/clipboard'
import { repeatable } from '../platform/secondTap'
import { IconButton } from '../ui/buttons/IconButton'
import { TextButton } from '../ui/buttons/TextButton'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { ApplyToAll } from './ApplyToAll'
import { connectLibraryTags } from './connectLibraryTags'
import { TagInput, type TagInputHandle } from './TagInput'

type Props = {
  tags: readonly Tag[]
  /** All tags of the service, to complete what is typed. */
  autocomplete: readonly Tag[]
  addTags: (texts: readonly string[]) => void
  removeTag: (tag: Tag) => void
  loadAutocomplete: () => void
  displayTitle?: boolean
  autofocus?: boolean
  onFocus?: () => void
  input?: Ref<TagInputHandle>

  allowCopy?: boolean
  /** All uploads. The tags can be added to all of them at once, or removed. */
  otherItems?: readonly Id[]
  /** Whether all uploads already have these tags. */
  hasConsistentTags?: boolean
  addAllTags?: (ids: readonly Id[], tags: readonly Tag[]) => void
  removeAllTags?: (ids: readonly Id[], tags: readonly Tag[]) => void
}

const MAX_SUGGESTIONS = 8

/** The tags of one item, or those that several have in common. */
export function TagEditor({
  tags,
  autocomplete,
  addTags,
  removeTag,
  loadAutocomplete,
  displayTitle = true,
  autofocus = true,
  onFocus,
  input,
  allowCopy = false,
  otherItems = [],
  hasConsistentTags = false,
  addAllTags,
  removeAllTags,
}: Props) {
  const t = useTranslation()
  const load = useEffectEvent(() => {
    if (!autocomplete.length) loadAutocomplete()
  })
  useEffect(() => load(), [])

  const suggest = useCallback(
    (text: string) => {
      const typed = text.toLowerCase()
      const isMeant = (tag: Tag) => tag.toLowerCase().includes(typed) && !tags.includes(tag)
      return takeFirst(autocomplete, MAX_SUGGESTIONS, isMeant)
    },
    [autocomplete, tags],
  )
  const handleToAll = () => {
    const change = hasConsistentTags ? removeAllTags : addAllTags
    change?.(otherItems, tags)
  }
  return (
    <View>
      {displayTitle && (
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={styles.title}>
            {t('media.tagging.title')}
          </Text>
          <Text style={styles.subtitle}>{t('media.tagging.subtitle')}</Text>
        </View>
      )}
      <TagInput
        ref={input}
        suggest={suggest}
        onPick={(tag) => addTags([tag])}
        onSubmit={(text) => addTags(text.split(/[,;/]/))}
        placeholder={t('media.tagging.field_placeholder')}
        disabled={tags.length >= MEDIA_TAG_LIMIT}
        focus={autofocus}
        onFocus={onFocus}
      />
      {tags.length > 0 && (
        <>
          <Text style={styles.counter}>{`${tags.length}/${MEDIA_TAG_LIMIT}`}</Text>
          {allowCopy && otherItems.length > 0 && (
            <ApplyToAll
              of="tags"
              count={otherItems.length}
              isOnAll={hasConsistentTags}
              onPress={handleToAll}
            />
          )}
          <View style={styles.area}>
            <View style={styles.tags}>
              {tags.map((tag) => (
                <TextButton
                  key={tag}
                  {...repeatable}
                  variant="tag"
                  size="small"
                  accessibilityLabel={`${t('common.delete')}: ${tag}`}
                  label={tag}
                  icon="close"
                  iconSize="tiny"
                  iconColor={colors.midGrey}
                  onPress={() => removeTag(tag)}
                  wrapStyle={styles.fitting}
                  style={[styles.tag, styles.fitting]}
                />
              ))}
            </View>
            {allowCopy && <CopyTags tags={tags} />}
          </View>
        </>
      )}
    </View>
  )
}

/** For media that are in the library already. Only the gallery shows it. */
export default connectLibraryTags(TagEditor)

/** Like `filter`, but stops as soon as it has enough: there are very many tags. */
function takeFirst<Item>(items: readonly Item[], most: number, isMeant: (item: Item) => boolean) {
  const taken: Item[] = []
  for (const item of items) {
    if (taken.length === most) break
    if (isMeant(item)) taken.push(item)
  }
  return taken
}

const outcomes = {
  copied: { color: colors.green, label: 'download.action_copylink_done' },
  failed: { color: colors.critical, label: 'streams.search.sorry_error' },
  none: { color: colors.midGrey, label: 'media.tagging.copy' },
} as const

function CopyTags({ tags }: { tags: readonly Tag[] }) {
  const t = useTranslation()
  const [outcome, setOutcome] = useState<keyof typeof outcomes>('none')
  useEffect(() => {
    if (outcome === 'none') return
    const timer = setTimeout(() => setOutcome('none'), 2000)
    return () => clearTimeout(timer)
  }, [outcome])

  const { color, label } = outcomes[outcome]
  const handlePress = async () => setOutcome((await copyText(tags.join())) ? 'copied' : 'failed')
  return (
    <IconButton
      name="copy"
      label={t(label)}
      color={color}
      haptic="selection"
      onPress={handlePress}
      style={styles.copy}
    />
  )
}

const { spacing } = units

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  title: { ...font.headlineH4, color: colors.titleBlack2 },
  subtitle: { ...font.bodyS, color: colors.textGrey },
  counter: { ...font.bodyS, color: colors.textGrey, textAlign: 'right' },
  area: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing, marginTop: spacing },
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: spacing },
  tag: { paddingHorizontal: 1.5 * spacing },
  /** A long tag is shortened, so that its button stays visible. */
  fitting: { maxWidth: '100%' },
  copy: { padding: spacing },
})
