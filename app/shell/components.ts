/**
 * The pieces that screens are made of, by the names that they go by. A new one gets an example in the gallery, which
 * draws from here.
 */

export { default as MediumMedia } from '../media/cards/MediumMedia'
export { default as SmallMedia } from '../media/cards/SmallMedia'
export { DefaultMediaGrid as MediaGrid } from '../media/grid/grids'
export { ManualPagedGrid } from '../media/grid/ManualPagedGrid'
export { MasonryPagedGrid } from '../media/grid/MasonryPagedGrid'
export { SinglePageGrid } from '../media/grid/SinglePageGrid'
export { SmallMediaCalcGrid, SmallMediaGrid } from '../media/grid/smallGrids'
export { default as ReactionCard } from '../media/reactions/ReactionCard'
export { ReactionList } from '../media/reactions/ReactionList'
export { ReactionModal } from '../media/reactions/ReactionModal'
export { ReactionTab } from '../media/reactions/ReactionTab'
export { default as SearchButton } from '../media/tags/SearchButton'
export { default as SearchLink } from '../media/tags/SearchLink'
export { default as SearchRipple } from '../media/tags/SearchRipple'
export { HomeHeader as HomeBanner } from '../search/HomeHeader'
export { default as SearchField } from '../search/SearchField'
export { SearchSuggestions } from '../search/SearchSuggestions'
export { Banner } from '../ui/alerts/Banner'
export { FormAlerts } from '../ui/alerts/FormAlerts'
export { Button } from '../ui/buttons/Button'
export { CheckButton } from '../ui/buttons/CheckButton'
export { CloseButton } from '../ui/buttons/CloseButton'
export { IconButton } from '../ui/buttons/IconButton'
export { LinkButton } from '../ui/buttons/LinkButton'
export { ProgressOverlay } from '../ui/buttons/ProgressOverlay'
export { RadioButton } from '../ui/buttons/RadioButton'
export { TextButton } from '../ui/buttons/TextButton'
export { DataLoader } from '../ui/DataLoader'
export { Dialog, DialogActions, DialogBody, DialogHeader } from '../ui/Dialog'
export { CheckboxField } from '../ui/fields/CheckboxField'
export { EmailField } from '../ui/fields/EmailField'
export { InputHint } from '../ui/fields/Hints'
export { InputField } from '../ui/fields/InputField'
export { default as LocationField } from '../ui/fields/LocationField'
export { PasswordField } from '../ui/fields/PasswordField'
export { TitleField } from '../ui/fields/TitleField'
export { Header } from '../ui/Header'
export { Icon } from '../ui/Icon'
export { ImageMarqueeAnim } from '../ui/ImageMarqueeAnim'
export { Logo } from '../ui/Logo'
export { EmptyState, EmptyState as EmptyGrid } from '../ui/loading/EmptyState'
export { LoadFoot } from '../ui/loading/LoadFoot'
export { LoadState } from '../ui/loading/LoadState'
export { MissingRecord } from '../ui/loading/MissingRecord'
export { PagedList } from '../ui/loading/PagedList'
export { ModalView as Modal } from '../ui/modals/ModalView'
export { ScrollableModal } from '../ui/modals/ScrollableModal'
export { OptionList, OptionListHeading, OptionListItem } from '../ui/OptionList'
export { ProgressBar } from '../ui/ProgressBar'
export { Ripple } from '../ui/Ripple'
export { Selector } from '../ui/Selector'
export { NotSignedIn, SignedIn } from '../ui/SignedIn'
export { Spinner } from '../ui/Spinner'
// One list and one scroll view do for all: these are their other names.
export {
  AnimatedList,
  AnimatedList as AnimatedNavList,
  AnimatedList as FlatList,
  AnimatedList as NavList,
} from '../ui/scrolling/AnimatedList'
export {
  AnimatedScrollView,
  AnimatedScrollView as NavScrollView,
  AnimatedScrollView as ScrollView,
} from '../ui/scrolling/AnimatedScrollView'
export { TextExpander } from '../ui/TextExpander'
export { Texty as TextCompound } from '../ui/Texty'
export { ConnectedToggler as Toggler } from '../ui/toggles/ConnectedToggler'
export { default as UploadButton } from '../uploads/UploadButton'
export { CompactNameBanner } from '../users/CompactNameBanner'
export { default as FollowToggler } from '../users/FollowToggler'
export { default as LikePrompt } from '../users/LikePrompt'
export { default as User } from '../users/UserBadge'
export { default as UserProfile } from '../users/UserProfile'
