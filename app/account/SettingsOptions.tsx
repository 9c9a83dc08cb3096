import { useDispatch, useSelector } from 'react-redux'
import { type LocaleSetting, navigate } from '../core/actions'
import { getServerEditEnabled } from '../core/config'
import { getLanguageName } from '../core/texts/locales'
import { useTranslation } from '../core/texts/translation'
import type { AppState } from '../state'
import { type CommunityFeed, connectCommunityFeed } from '../state/community/connectCommunityFeed'
import { Icon } from '../ui/Icon'
import { OptionListItem } from '../ui/OptionList'
import { units } from '../ui/theme/units'
import { type ProfileSection, sections } from './sections'
import { settingsLayout } from './settingsLayout'

type Props = {
  isSignedIn: boolean
  locale: LocaleSetting
  onOpen: (sheet: 'community' | 'language' | 'server') => void
}

/** One row for each thing that can be set. */
export function SettingsOptions({ isSignedIn, locale, onOpen }: Props) {
  const t = useTranslation()
  return (
    <>
      {isSignedIn && <ProfileOptions />}
      <Option
        title={t('settings.language')}
        subtitle={getLanguageName(locale.fullCode)}
        onPress={() => onOpen('language')}
      />
      {isSignedIn && <CommunityOptionItem onPress={() => onOpen('community')} />}
      {getServerEditEnabled() && (
        <Option title={t('settings.server.open')} onPress={() => onOpen('server')} />
      )}
    </>
  )
}

/** Each row opens its part of the profile for editing. */
function ProfileOptions() {
  const t = useTranslation()
  const dispatch = useDispatch()
  const user = useSelector((state: AppState) => state.me.attributes)
  const values: Record<ProfileSection, string | null | undefined> = {
    email: user.unconfirmed_email || user.email,
    instagram: toUsername(user.instagram),
    twitter: toUsername(user.twitter),
    website: user.website,
    paypal: user.paypal,
    notifications: null,
  }
  return sections.map(({ field, title }) => (
    <Option
      key={field}
      title={t(title)}
      subtitle={values[field]}
      onPress={() => dispatch(navigate('EditMe', { field }))}
    />
  ))
}

/** The service may send a handle that has only digits as a number. */
const toUsername = (handle?: string | null) => handle && `@${handle}`.replace('@@', '@')

type CommunityProps = Pick<CommunityFeed, 'featuredCommunities' | 'communityId'> &
  Pick<OptionProps, 'onPress'>

const CommunityOptionItem = connectCommunityFeed(
  ({ featuredCommunities, communityId, onPress }: CommunityProps) => {
    const t = useTranslation()
    if (featuredCommunities.length === 0) return null
    const chosen = featuredCommunities.find(({ id }) => id === communityId)
    return (
      <Option
        title={t('settings.community')}
        subtitle={chosen?.attributes.name}
        onPress={onPress}
      />
    )
  },
)

type OptionProps = { title: string; subtitle?: string | null; onPress: () => void }

const Option = (props: OptionProps) => (
  <OptionListItem
    {...props}
    style={settingsLayout.item}
    after={<Icon name="chevronRight" size={units.size.icon.tiny} style={settingsLayout.chevron} />}
  />
)
