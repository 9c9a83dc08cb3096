import { lend } from '../ui/lend'

// Components by name, for rooms that show what another room draws. Each comes when it is first drawn, so a name
// costs nothing, and rooms can lend to each other in a circle. What a screen can't do without from its first moment,
// such as its buttons, it imports from the file that defines it.

// Alerts
export const Banner = lend(() => import('../ui/alerts/Banner'), 'Banner')
export const FormAlerts = lend(() => import('../ui/alerts/FormAlerts'), 'FormAlerts')

// Lists, and what fills them
export const AnimatedList = lend(() => import('../ui/scrolling/lists'), 'AnimatedList')
export const AnimatedScrollView = lend(() => import('../ui/scrolling/lists'), 'AnimatedScrollView')
// One list and one scroll view do for all: these are their other names.
export {
  AnimatedList as AnimatedNavList,
  AnimatedList as FlatList,
  AnimatedList as NavList,
  AnimatedScrollView as NavScrollView,
  AnimatedScrollView as ScrollView,
}
export const DataLoader = lend(() => import('../ui/DataLoader'), 'DataLoader')
export const OptionList = lend(() => import('../ui/OptionList'), 'OptionList')
export const OptionListHeading = lend(() => import('../ui/OptionList'), 'OptionListHeading')
export const OptionListItem = lend(() => import('../ui/OptionList'), 'OptionListItem')

// Over the screen
export const Modal = lend(() => import('../ui/modals/ModalView'), 'ModalView')
export const ScrollableModal = lend(() => import('../ui/modals/ScrollableModal'), 'ScrollableModal')
export const Toggler = lend(() => import('../ui/toggles/ConnectedToggler'), 'ConnectedToggler')
export const Dialog = lend(() => import('../ui/Dialog'), 'Dialog')
export const DialogHeader = lend(() => import('../ui/Dialog'), 'DialogHeader')
export const DialogBody = lend(() => import('../ui/Dialog'), 'DialogBody')
export const DialogActions = lend(() => import('../ui/Dialog'), 'DialogActions')

// Buttons
export const Button = lend(() => import('../ui/buttons/Button'), 'Button')
export const CheckButton = lend(() => import('../ui/buttons/CheckButton'), 'CheckButton')
export const CloseButton = lend(() => import('../ui/buttons/CloseButton'), 'CloseButton')
export const IconButton = lend(() => import('../ui/buttons/IconButton'), 'IconButton')
export const LinkButton = lend(() => import('../ui/buttons/LinkButton'), 'LinkButton')
export const RadioButton = lend(() => import('../ui/buttons/RadioButton'), 'RadioButton')
export const Ripple = lend(() => import('../ui/Ripple'), 'Ripple')
export const Selector = lend(() => import('../ui/Selector'), 'Selector')
export const TextButton = lend(() => import('../ui/buttons/TextButton'), 'TextButton')

// Fields
export const CheckboxField = lend(() => import('../ui/fields/CheckboxField'), 'CheckboxField')
export const EmailField = lend(() => import('../ui/fields/EmailField'), 'EmailField')
export const InputField = lend(() => import('../ui/fields/InputField'), 'InputField')
export const InputHint = lend(() => import('../ui/fields/Hints'), 'InputHint')
export const LocationField = lend(() => import('../ui/fields/LocationField'), 'default')
export const PasswordField = lend(() => import('../ui/fields/PasswordField'), 'PasswordField')
export const TitleField = lend(() => import('../ui/fields/TitleField'), 'TitleField')

// Progress
export const ProgressBar = lend(() => import('../ui/ProgressBar'), 'ProgressBar')
export const ProgressOverlay = lend(
  () => import('../ui/buttons/ProgressOverlay'),
  'ProgressOverlay',
)
export const Spinner = lend(() => import('../ui/Spinner'), 'Spinner')

// Text, pictures and the rest
export const Header = lend(() => import('../ui/Header'), 'Header')
export const Icon = lend(() => import('../ui/Icon'), 'Icon')
export const ImageMarqueeAnim = lend(() => import('../ui/ImageMarqueeAnim'), 'ImageMarqueeAnim')
export const Logo = lend(() => import('../ui/Logo'), 'Logo')
export const NotSignedIn = lend(() => import('../ui/SignedIn'), 'NotSignedIn')
export const SignedIn = lend(() => import('../ui/SignedIn'), 'SignedIn')
export const TextCompound = lend(() => import('../ui/Texty'), 'Texty')
export const TextExpander = lend(() => import('../ui/TextExpander'), 'TextExpander')

// Grids of media, and the row over the feeds
export const EmptyGrid = lend(() => import('../media/grid/EmptyGrid'), 'EmptyGrid')
export const HomeBanner = lend(() => import('../search/HomeHeader'), 'HomeHeader')
export const ManualPagedGrid = lend(
  () => import('../media/grid/ManualPagedGrid'),
  'ManualPagedGrid',
)
export const MasonryPagedGrid = lend(
  () => import('../media/grid/MasonryPagedGrid'),
  'MasonryPagedGrid',
)
export const MediaGrid = lend(() => import('../media/grid/grids'), 'DefaultMediaGrid')
export const SinglePageGrid = lend(() => import('../media/grid/SinglePageGrid'), 'SinglePageGrid')
export const SmallMediaCalcGrid = lend(
  () => import('../media/grid/smallGrids'),
  'SmallMediaCalcGrid',
)
export const SmallMediaGrid = lend(() => import('../media/grid/smallGrids'), 'SmallMediaGrid')
