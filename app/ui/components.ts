import { lend } from './lend'

// Components by name, for rooms that show what another room draws. Each comes when it is first drawn, so a name
// costs nothing, and rooms can lend to each other in a circle. What a screen can't do without from its first moment,
// such as its buttons, it imports from the file that defines it.

// Alerts
export const Banner = lend(() => import('./alerts/Banner'), 'Banner')
export const FormAlerts = lend(() => import('./alerts/FormAlerts'), 'FormAlerts')

// Lists, and what fills them
export const AnimatedList = lend(() => import('./scrolling/lists'), 'AnimatedList')
export const AnimatedScrollView = lend(() => import('./scrolling/lists'), 'AnimatedScrollView')
// One list and one scroll view do for all: these are their other names.
export {
  AnimatedList as AnimatedNavList,
  AnimatedList as FlatList,
  AnimatedList as NavList,
  AnimatedScrollView as NavScrollView,
  AnimatedScrollView as ScrollView,
}
export const DataLoader = lend(() => import('./DataLoader'), 'DataLoader')
export const OptionList = lend(() => import('./OptionList'), 'OptionList')
export const OptionListHeading = lend(() => import('./OptionList'), 'OptionListHeading')
export const OptionListItem = lend(() => import('./OptionList'), 'OptionListItem')

// Over the screen
export const Modal = lend(() => import('./modals/ModalView'), 'ModalView')
export const ScrollableModal = lend(() => import('./modals/ScrollableModal'), 'ScrollableModal')
export const Toggler = lend(() => import('./toggles/ConnectedToggler'), 'ConnectedToggler')
export const Dialog = lend(() => import('./Dialog'), 'Dialog')
export const DialogHeader = lend(() => import('./Dialog'), 'DialogHeader')
export const DialogBody = lend(() => import('./Dialog'), 'DialogBody')
export const DialogActions = lend(() => import('./Dialog'), 'DialogActions')

// Buttons
export const Button = lend(() => import('./buttons/Button'), 'Button')
export const CheckButton = lend(() => import('./buttons/CheckButton'), 'CheckButton')
export const CloseButton = lend(() => import('./buttons/CloseButton'), 'CloseButton')
export const IconButton = lend(() => import('./buttons/IconButton'), 'IconButton')
export const LinkButton = lend(() => import('./buttons/LinkButton'), 'LinkButton')
export const RadioButton = lend(() => import('./buttons/RadioButton'), 'RadioButton')
export const Ripple = lend(() => import('./Ripple'), 'Ripple')
export const Selector = lend(() => import('./Selector'), 'Selector')
export const TextButton = lend(() => import('./buttons/TextButton'), 'TextButton')

// Fields
export const CheckboxField = lend(() => import('./fields/CheckboxField'), 'CheckboxField')
export const EmailField = lend(() => import('./fields/EmailField'), 'EmailField')
export const InputField = lend(() => import('./fields/InputField'), 'InputField')
export const InputHint = lend(() => import('./fields/Hints'), 'InputHint')
export const LocationField = lend(() => import('./fields/LocationField'), 'default')
export const PasswordField = lend(() => import('./fields/PasswordField'), 'PasswordField')
export const TitleField = lend(() => import('./fields/TitleField'), 'TitleField')

// Progress
export const ProgressBar = lend(() => import('./ProgressBar'), 'ProgressBar')
export const ProgressOverlay = lend(() => import('./buttons/ProgressOverlay'), 'ProgressOverlay')
export const Spinner = lend(() => import('./Spinner'), 'Spinner')

// Text, pictures and the rest
export const Header = lend(() => import('./Header'), 'Header')
export const Icon = lend(() => import('./Icon'), 'Icon')
export const ImageMarqueeAnim = lend(() => import('./ImageMarqueeAnim'), 'ImageMarqueeAnim')
export const Logo = lend(() => import('./Logo'), 'Logo')
export const NotSignedIn = lend(() => import('./SignedIn'), 'NotSignedIn')
export const SignedIn = lend(() => import('./SignedIn'), 'SignedIn')
export const TextCompound = lend(() => import('./Texty'), 'Texty')
export const TextExpander = lend(() => import('./TextExpander'), 'TextExpander')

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
