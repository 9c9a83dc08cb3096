import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useDispatch, useSelector } from 'react-redux'
import {
  getReactionsEmotional,
  getReactionsStylistic,
  getReactionsTechnical,
} from '../../core/actions'
import type { Id } from '../../core/api'
import { colors } from '../../core/colors'
import { useTranslation } from '../../core/texts/translation'
import type { AppState } from '../../state'
import { getMediaById } from '../../state/media/media'
import { getToggleMetaProp } from '../../state/toggles'
import { isSignedIn } from '../../state/users/auth'
import { getInterest } from '../../state/users/me'
import { type ScrollableContent, ScrollableModal } from '../../ui/modals/ScrollableModal'
import { bold, font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import { useToggle } from '../../ui/toggles/useToggle'
import { reactionLists } from './ReactionList'
import { ReactionTab } from './ReactionTab'
import { REACTION_TYPES, reactionVariants } from './variants'

/** Shows members the people who reacted to a medium. It opens with the toggle "reactions". */
export function ReactionModal() {
  const { isOpen, onClose } = useToggle('reactions')
  const id = useSelector(getInterest)
  const isMember = useSelector(isSignedIn)
  if (!isMember) return null
  return (
    <ScrollableModal
      coverScreen
      isOpen={isOpen}
      onClose={onClose}
      render={(content) => id !== undefined && <Reactors id={id} {...content} />}
    />
  )
}

function Reactors({ id, ...content }: { id: Id } & ScrollableContent) {
  const t = useTranslation()
  const dispatch = useDispatch()
  const reactions = useSelector((state: AppState) => getMediaById(state, id)?.reactions)
  const asked = useSelector((state: AppState) => getToggleMetaProp(state, 'variant'))
  const [chosen, setChosen] = useState(asked)
  const active = chosen ?? REACTION_TYPES.find((type) => reactions?.[type]?.count)

  useEffect(() => {
    dispatch(getReactionsEmotional(id))
    dispatch(getReactionsStylistic(id))
    dispatch(getReactionsTechnical(id))
  }, [dispatch, id])

  if (!active) return null
  const List = reactionLists[active]
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {REACTION_TYPES.map((type) => (
          <ReactionTab
            key={type}
            variant={reactionVariants[type]}
            count={reactions?.[type]?.count}
            active={type === active}
            onPress={() => setChosen(type)}
          />
        ))}
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        {t(`reactions.types.${active}.description`)}
      </Text>
      <List key={active} id={id} type={active} {...content} />
    </>
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', gap: units.spacing, marginBottom: 3 * units.spacing },
  title: {
    ...font.headlineH4,
    ...bold,
    color: colors.neutralBlack,
    marginBottom: 3 * units.spacing,
  },
})
