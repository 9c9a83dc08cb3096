/*
 * Lists the sites that show someone's media, and lets one at a time unfold to its pages.
 * `FeaturedIn` filters the loaded items, remembers which one is open and draws the control for
 * further pages. `FeatureItem` holds no state: it gets its cleaned list of addresses and reports
 * presses upwards. The default export is wrapped by `mapForScrollLoad`, so the items and the
 * paging props come from there, while the page above passes just an id.
 */
import { uniq } from 'es-toolkit'
import { useState } from 'react'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { getUserStatsFeatured } from '../../core/actions'
import type { FeaturedExternally } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import { isWebPage, openWebPage } from '../../platform/webPage'
import { mapForScrollLoad } from '../../state/lists/connectList'
import type { Paging } from '../../state/loadStatus'
import { Button } from '../../ui/buttons/Button'
import { TextButton } from '../../ui/buttons/TextButton'
import { Icon } from '../../ui/Icon'
import { LoadFoot } from '../../ui/loading/LoadFoot'
import { Picture } from '../../ui/Picture'
import { TransitionView } from '../../ui/TransitionView'
import { centered } from '../../ui/theme/centered'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { Panel } from './Panel'

/**
 * `onTrigger` may be missing, which decides whether the foot of the list is a button or a
 * `LoadFoot`.
 */
type Props = Paging & { items: readonly FeaturedExternally[] }

/** Sites outside the service that show someone's media, with their pages. */
export function FeaturedIn({ items, ...paging }: Props) {
  const t = useTranslation()
  // The key of the open site, or undefined when all are closed. A single value is enough because
  // opening one site closes the other.
  const [open, setOpen] = useState<string>()
  // Items without a domain have nothing to show as a site. The places used in the keys below are
  // counted after this filter.
  const sites = items.filter(({ attributes }) => attributes.domain)
  // Without a site the title is left out too, whatever the paging status. The hooks stand above
  // this return because React needs them called in the same order on each render.
  if (sites.length === 0) return null

  const isLoading = paging.status === 'loading'
  // Closes the open site before asking for more.
  const handleMore = () => {
    setOpen(undefined)
    paging.onTrigger?.()
  }
  // While loading, the list fades to 0.2 within 400 ms, and it returns to full opacity in 200 ms.
  // The button stays in place during that time, disabled and with another label, even if
  // `onTrigger` is missing then.
  return (
    <Panel title={t('stats.featured_in.title')}>
      <TransitionView to={{ opacity: isLoading ? 0.2 : 1 }} duration={isLoading ? 400 : 200}>
        {sites.map(({ id, attributes: { domain, medium } }, place) => {
          // The place is part of the key so that two items with the same id stay apart: id 7 at
          // places 0 and 3 gives "7/0" and "7/3", and a press opens just one of them.
          const key = `${id}/${place}`
          return (
            <FeatureItem
              key={key}
              logo={domain.logo}
              label={domain.site}
              image={medium?.image?.medium}
              urls={uniq((domain.urls ?? []).filter(isWebPage))}
              isViewing={key === open}
              onPress={() => setOpen(key === open ? undefined : key)}
            />
          )
        })}
      </TransitionView>
      {isLoading || paging.onTrigger ? (
        <TextButton
          variant="white"
          label={t(isLoading ? 'common.loading' : 'common.load_more')}
          labelStyle={styles.more}
          disabled={isLoading}
          onPress={handleMore}
        />
      ) : (
        <LoadFoot {...paging} />
      )}
    </Panel>
  )
}

type ItemProps = {
  logo?: string | null
  label: string
  /** The picture that the site shows. */
  image?: string | null
  /**
   * Already limited to addresses that `isWebPage` accepts, and without repeats, so each can serve
   * as a key and the length is the count that is shown. It may be empty.
   */
  urls: readonly string[]
  isViewing: boolean
  /**
   * Called for closing as well as opening; the parent compares keys to tell which.
   */
  onPress: () => void
}

/** The address without its query. In browsers it is laid out right to left: the marks keep its characters in order. */
function toLine(url: string) {
  // For display only: "site/page?id=7" becomes "site/page", while a press opens the full address.
  // Two addresses that differ just in their query therefore show the same line. Without a question
  // mark the whole text is kept.
  const [page] = url.split('?')
  return Platform.OS === 'web' ? `\u200e${page}\u200e` : page
}

/** One site. Its pages show when it is open. */
function FeatureItem({ logo, label, image, urls, isViewing, onPress }: ItemProps) {
  const t = useTranslation()
  // Shared by the count and its two icons, which need a light colour on the highlighted background
  // of an open site.
  const color = isViewing ? colors.white : colors.titleBlack
  return (
    <View style={[styles.site, isViewing && styles.openSite]}>
      <Button aria-expanded={isViewing} style={styles.head} onPress={onPress}>
        <View style={styles.picture}>
          {logo ? (
            <Picture uri={logo} fit="contain" isMinor />
          ) : (
            <Icon name="globe" color={colors.checkLbl} />
          )}
        </View>
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        <View style={[styles.count, isViewing && styles.openCount]}>
          <Icon name="globe" size={15} color={color} />
          <Text style={[styles.countText, { color }]}>{urls.length}</Text>
          <Icon name={isViewing ? 'chevronUp' : 'chevronDown'} size={14} color={color} />
        </View>
      </Button>
      {isViewing && (
        <>
          <Text style={styles.info}>
            {urls.length === 1
              ? t('stats.featured_in.pages_one')
              : t('stats.featured_in.pages_many', { count: urls.length })}
          </Text>
          <View style={styles.detail}>
            <View style={styles.links}>
              {urls.map((url) => (
                <Button
                  key={url}
                  accessibilityRole="link"
                  style={styles.link}
                  onPress={() => openWebPage(url)}
                >
                  <Icon name="globe" size={15} color={colors.checkLbl} />
                  <Text numberOfLines={1} ellipsizeMode="head" style={styles.linkText}>
                    {toLine(url)}
                  </Text>
                </Button>
              ))}
            </View>
            {image && (
              <View style={styles.picture}>
                <Picture uri={image} isMinor />
              </View>
            )}
          </View>
        </>
      )}
    </View>
  )
}

const { spacing } = units

/**
 * The negative margin of `site` and the padding of `head` cancel out, so logos line up with the
 * rest of the panel while the white background of an open site reaches further out. `openSite`
 * makes the bottom line transparent instead of removing it, which keeps the height of the row.
 * `picture` frames both the logo and the image of the medium.
 */
const styles = StyleSheet.create({
  more: font.bodyMBold,
  site: { marginHorizontal: -spacing, borderBottomWidth: 1, borderBottomColor: colors.borderGrey },
  openSite: {
    borderBottomColor: colors.transparent,
    borderRadius: units.borderRadiusMedium,
    backgroundColor: colors.white,
  },
  head: { justifyContent: 'flex-start', gap: 1.5 * spacing, padding: spacing },
  picture: {
    ...centered,
    width: 60,
    height: 60,
    borderRadius: units.borderRadius,
    overflow: 'hidden',
    backgroundColor: colors.borderLight,
  },
  label: { ...font.bodyLBold, flex: 1, color: colors.titleBlack },
  count: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing / 2,
    paddingVertical: spacing / 2,
    paddingHorizontal: 1.5 * spacing,
    borderRadius: units.borderRadiusLarge,
    backgroundColor: colors.borderLight,
  },
  openCount: { backgroundColor: colors.activeHighlight2 },
  countText: font.bodyMBold,
  info: {
    ...font.bodyS,
    color: colors.textMain,
    paddingVertical: spacing,
    marginHorizontal: spacing,
    borderTopWidth: 1,
    borderTopColor: colors.borderLight,
  },
  detail: { flexDirection: 'row', gap: spacing, padding: spacing, paddingTop: 0 },
  links: { flex: 1 },
  link: { justifyContent: 'flex-start', gap: spacing, minHeight: 44 },
  linkText: {
    ...font.bodyMBold,
    flexShrink: 1,
    color: colors.titleBlack,
    // Browsers truncate a line only at its end, where pages of one site differ. Right to left, the beginning is cut.
    ...(Platform.OS === 'web' && { writingDirection: 'rtl', textAlign: 'left' }),
  },
})

export default mapForScrollLoad('userStatsFeatured', getUserStatsFeatured)(FeaturedIn)
