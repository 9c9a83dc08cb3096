import chevronLeft24 from '@phosphor-icons/core/bold/caret-left-bold.svg'
import dotMenu from '@phosphor-icons/core/bold/dots-three-bold.svg'
import plus16 from '@phosphor-icons/core/bold/plus-bold.svg'
import notificationsFilled from '@phosphor-icons/core/fill/bell-fill.svg'
import tickFilled from '@phosphor-icons/core/fill/check-circle-fill.svg'
import dot from '@phosphor-icons/core/fill/dot-outline-fill.svg'
import collectionFilled from '@phosphor-icons/core/fill/folders-fill.svg'
import heartFilled from '@phosphor-icons/core/fill/heart-fill.svg'
import homeFilled from '@phosphor-icons/core/fill/house-fill.svg'
import searchFilled from '@phosphor-icons/core/fill/magnifying-glass-fill.svg'
import play from '@phosphor-icons/core/fill/play-fill.svg'
import plusFilled from '@phosphor-icons/core/fill/plus-fill.svg'
import heroStar from '@phosphor-icons/core/fill/seal-fill.svg'
import userFilled from '@phosphor-icons/core/fill/user-fill.svg'
import refresh from '@phosphor-icons/core/regular/arrow-clockwise.svg'
import arrowLeft from '@phosphor-icons/core/regular/arrow-left.svg'
import arrowRight from '@phosphor-icons/core/regular/arrow-right.svg'
import linkArrow from '@phosphor-icons/core/regular/arrow-square-out.svg'
import undo from '@phosphor-icons/core/regular/arrow-u-up-left.svg'
import arrowUp from '@phosphor-icons/core/regular/arrow-up.svg'
import arrowUpLeft from '@phosphor-icons/core/regular/arrow-up-left.svg'
import arrowUpRight from '@phosphor-icons/core/regular/arrow-up-right.svg'
import notifications from '@phosphor-icons/core/regular/bell.svg'
import camera from '@phosphor-icons/core/regular/camera.svg'
import chevronDown from '@phosphor-icons/core/regular/caret-down.svg'
import chevronLeft from '@phosphor-icons/core/regular/caret-left.svg'
import chevronRight from '@phosphor-icons/core/regular/caret-right.svg'
import chevronUp from '@phosphor-icons/core/regular/caret-up.svg'
import barChart from '@phosphor-icons/core/regular/chart-bar.svg'
import statistics from '@phosphor-icons/core/regular/chart-line.svg'
import comments from '@phosphor-icons/core/regular/chat-circle-text.svg'
import communityFeed from '@phosphor-icons/core/regular/chats-circle.svg'
import tickPlain from '@phosphor-icons/core/regular/check.svg'
import tick from '@phosphor-icons/core/regular/check-circle.svg'
import uploadCloud from '@phosphor-icons/core/regular/cloud-arrow-up.svg'
import failed from '@phosphor-icons/core/regular/cloud-warning.svg'
import tada from '@phosphor-icons/core/regular/confetti.svg'
import copy from '@phosphor-icons/core/regular/copy.svg'
import crown from '@phosphor-icons/core/regular/crown.svg'
import download from '@phosphor-icons/core/regular/download-simple.svg'
import mail from '@phosphor-icons/core/regular/envelope-simple.svg'
import views from '@phosphor-icons/core/regular/eye.svg'
import facebook from '@phosphor-icons/core/regular/facebook-logo.svg'
import hot from '@phosphor-icons/core/regular/fire.svg'
import flag from '@phosphor-icons/core/regular/flag.svg'
import collection from '@phosphor-icons/core/regular/folders.svg'
import filter from '@phosphor-icons/core/regular/funnel.svg'
import settings from '@phosphor-icons/core/regular/gear-six.svg'
import globe from '@phosphor-icons/core/regular/globe.svg'
import highFive from '@phosphor-icons/core/regular/hands-clapping.svg'
import heart from '@phosphor-icons/core/regular/heart.svg'
import inReview from '@phosphor-icons/core/regular/hourglass-medium.svg'
import home from '@phosphor-icons/core/regular/house.svg'
import photo from '@phosphor-icons/core/regular/image.svg'
import media from '@phosphor-icons/core/regular/images.svg'
import info from '@phosphor-icons/core/regular/info.svg'
import instagram from '@phosphor-icons/core/regular/instagram-logo.svg'
import imInspired from '@phosphor-icons/core/regular/lightbulb.svg'
import offline from '@phosphor-icons/core/regular/lightning.svg'
import link from '@phosphor-icons/core/regular/link.svg'
import lock from '@phosphor-icons/core/regular/lock.svg'
import niceEdit from '@phosphor-icons/core/regular/magic-wand.svg'
import search from '@phosphor-icons/core/regular/magnifying-glass.svg'
import location from '@phosphor-icons/core/regular/map-pin.svg'
import medal from '@phosphor-icons/core/regular/medal.svg'
import minus from '@phosphor-icons/core/regular/minus.svg'
import edit from '@phosphor-icons/core/regular/pencil-simple.svg'
import plus from '@phosphor-icons/core/regular/plus.svg'
import pin from '@phosphor-icons/core/regular/push-pin.svg'
import qr from '@phosphor-icons/core/regular/qr-code.svg'
import share from '@phosphor-icons/core/regular/share-network.svg'
import sparkle from '@phosphor-icons/core/regular/sparkle.svg'
import soundOff from '@phosphor-icons/core/regular/speaker-slash.svg'
import star from '@phosphor-icons/core/regular/star.svg'
import caption from '@phosphor-icons/core/regular/subtitles.svg'
import trash from '@phosphor-icons/core/regular/trash.svg'
import trending from '@phosphor-icons/core/regular/trend-up.svg'
import user from '@phosphor-icons/core/regular/user.svg'
import userGroup from '@phosphor-icons/core/regular/users.svg'
import community from '@phosphor-icons/core/regular/users-three.svg'
import video from '@phosphor-icons/core/regular/video-camera.svg'
import close from '@phosphor-icons/core/regular/x.svg'
import x from '@phosphor-icons/core/regular/x-logo.svg'
import scanQR from '@phosphor-icons/core/thin/corners-out-thin.svg'
import deleteIcon from './deleteIcon.svg'
import facebookReels from './facebookReels.svg'
import greatComposition from './greatComposition.svg'
import ombrix from './ombrix.svg'
import ombrixSquareLogo from './ombrixSquareLogo.svg'
import plimo from './plimo.svg'
import underline from './underline.svg'

/** Every drawing by its name, as the outline of its shapes in a box of 256 by 256. */
export const drawings = {
  arrowLeft,
  arrowRight,
  arrowUp,
  arrowUpLeft,
  arrowUpRight,
  barChart,
  camera,
  caption,
  chevronDown,
  chevronLeft,
  chevronLeft24,
  chevronRight,
  chevronUp,
  close,
  collection,
  collectionFilled,
  comments,
  community,
  communityFeed,
  copy,
  crown,
  deleteIcon,
  dot,
  dotMenu,
  download,
  edit,
  facebook,
  facebookReels,
  failed,
  filter,
  flag,
  globe,
  greatComposition,
  heart,
  heartFilled,
  heroStar,
  highFive,
  home,
  homeFilled,
  hot,
  imInspired,
  info,
  inReview,
  instagram,
  link,
  linkArrow,
  location,
  lock,
  mail,
  medal,
  media,
  minus,
  niceEdit,
  notifications,
  notificationsFilled,
  offline,
  ombrix,
  ombrixSquareLogo,
  photo,
  pin,
  play,
  plimo,
  plus,
  plus16,
  plusFilled,
  qr,
  refresh,
  scanQR,
  search,
  searchFilled,
  settings,
  share,
  soundOff,
  sparkle,
  star,
  statistics,
  tada,
  tick,
  tickFilled,
  tickPlain,
  trash,
  trending,
  underline,
  undo,
  uploadCloud,
  user,
  userFilled,
  userGroup,
  video,
  views,
  x,
}
