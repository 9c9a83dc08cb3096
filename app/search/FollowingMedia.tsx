import type { ComponentProps, ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { promptSignUp } from '../core/actions'
import { colors } from '../core/colors'
import { useTranslation } from '../core/texts/translation'
import { DefaultMediaGrid } from '../media/grid/grids'
import { TextButton } from '../ui/buttons/TextButton'
import { DataLoader } from '../ui/DataLoader'
import { Icon } from '../ui/Icon'
import { EmptyState } from '../ui/loading/EmptyState'
import { SignedIn } from '../ui/SignedIn'
import { centered } from '../ui/theme/centered'
import { font } from '../ui/theme/typography'
import { units } from '../ui/theme/units'
import { connectFollowingMedia, connectLoad } from './connectFollowingMedia'

type GridProps = ComponentProps<typeof DefaultMediaGrid>

const Grid = connectFollowingMedia((props: GridProps) => {
  const t = useTranslation()
  const empty = <EmptyState icon="userGroup" text={t('home.following_media.none')} />
  return <DefaultMediaGrid {...props} empty={empty} />
})

const Loader = connectLoad(DataLoader<{ page?: number; children?: ReactNode }>)

type Props = Pick<GridProps, 'style' | 'onScroll' | 'setScrollRef'> & { header?: ReactNode }

/** New media by the people whom the user follows. */
export const FollowingMedia = ({ header, ...props }: Props) => (
  <SignedIn>
    {(isSignedIn) =>
      isSignedIn ? (
        <Loader>
          <Grid {...props} />
        </Loader>
      ) : (
        <ScrollView
          ref={props.setScrollRef}
          contentContainerStyle={[styles.invitation, props.style]}
        >
          {header}
          <Invitation />
        </ScrollView>
      )
    }
  </SignedIn>
)

function Invitation() {
  const t = useTranslation()
  const dispatch = useDispatch()
  return (
    <>
      <View style={styles.disc}>
        <Icon name="userFilled" size={30} color={colors.white} />
      </View>
      <Text style={styles.title}>{t('home.following_media.login_title')}</Text>
      <TextButton
        accessibilityRole="link"
        variant="primary"
        label={t('home.following_media.login_action')}
        onPress={() => dispatch(promptSignUp())}
      />
    </>
  )
}

const styles = StyleSheet.create({
  invitation: { ...centered, flexGrow: 1, padding: units.modalPadding },
  disc: {
    ...centered,
    width: 55,
    height: 55,
    borderRadius: units.borderRadiusMax,
    backgroundColor: colors.black,
  },
  title: {
    ...font.bodyM,
    color: colors.textMain,
    marginVertical: 3 * units.spacing,
    textAlign: 'center',
  },
})
