import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useStore } from 'react-redux'
import {
  CommunityEventCategory,
  getSourceScreen,
  trackCommunityImpression,
} from '../../core/analytics/community'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useIsFocused } from '../../core/navigation/focus'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'

/** For members who follow nobody that has written here. */
export function FollowingNoResults({ communityId }: { communityId: Id }) {
  const t = useTranslation()
  const { getState } = useStore<AppState>()
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    const label = { community_id: communityId, feed_filter: 'following' }
    const location = getSourceScreen(getState())
    trackCommunityImpression(CommunityEventCategory.FEED_FILTER_EMPTY, label, { location })
  }, [communityId, isFocused, getState])
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={styles.title}>
        {t('community.following.empty_screen.title')}
      </Text>
      <Text style={styles.text}>{t('community.following.empty_screen.subtitle')}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: units.spacing, padding: units.modalPadding },
  title: { ...font.headlineH4, color: colors.textMain, textAlign: 'center' },
  text: { ...font.bodyM, color: colors.textMain, textAlign: 'center' },
})
