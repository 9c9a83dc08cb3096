import type { ReactionType } from '../../core/api'
import { shortenLargeNumber } from '../../core/texts/numbers'
import type { Translate } from '../../core/texts/translation'
import type { IconName } from '../../ui/Icon'

export type ReactionVariant = {
  readonly type: ReactionType
  readonly icon: IconName
  /** A colour of the theme, which also has a pale and a deep shade of it. */
  readonly color: 'jellyfish' | 'papaya' | 'alien'
}

/** What members can say of a medium with one touch. */
export const reactionVariants: Readonly<Record<ReactionType, ReactionVariant>> = {
  technical: { type: 'technical', icon: 'greatComposition', color: 'jellyfish' },
  emotional: { type: 'emotional', icon: 'imInspired', color: 'papaya' },
  stylistic: { type: 'stylistic', icon: 'niceEdit', color: 'alien' },
}

/** In the order in which they are shown. */
export const REACTION_TYPES: readonly ReactionType[] = ['technical', 'emotional', 'stylistic']

export const isReactionType = (type: unknown): type is ReactionType =>
  REACTION_TYPES.some((known) => known === type)

/** What screen readers say for a reaction's icon and its count. */
export const getReactionLabel = (t: Translate, type: ReactionType, count: number) =>
  [t(`reactions.types.${type}.description`), count > 0 && shortenLargeNumber(count)]
    .filter(Boolean)
    .join(' ')
