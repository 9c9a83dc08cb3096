import { useEffect, useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import type { AlertMessage } from '../../state/alerts'
import type { IconName } from '../Icon'
import { bannerStyles } from '../theme/banners'
import { Arrival } from './Arrival'
import { Banner } from './Banner'

type ErrorEntry = string | { text: string; image?: string; icon?: IconName }

type Props = {
  alerts?: readonly AlertMessage[]
  errors?: readonly ErrorEntry[]
  /** Closes the alert at this position: each gets a button for it. Without this, alerts leave after `timeout`. */
  clearAlert?: (index: number) => void
  clearError?: (index: number) => void
  style?: StyleProp<ViewStyle>
  bannerStyle?: StyleProp<ViewStyle>
  /** Places the alerts in the layout. Otherwise they slide in from above and lie over the screen. */
  displayInline?: boolean
  /** How long an alert is shown, from the start of its entrance to the start of its exit, in milliseconds. */
  timeout?: number
}

/** The errors and alerts of a form, a screen or the app, as toasts or inline. */
export function FormAlerts(props: Props) {
  return props.alerts?.length || props.errors?.length ? <Stack {...props} /> : null
}

function Stack({
  alerts,
  errors,
  clearAlert,
  clearError,
  style,
  bannerStyle,
  displayInline = false,
  timeout = 3000,
}: Props) {
  const [isShown, setIsShown] = useState(true)
  const keepsAlerts = Boolean(clearAlert)
  const keepsErrors = Boolean(clearError)

  // Each new list is shown for the full time, even if it has the same texts as the last one.
  useEffect(() => {
    setIsShown(true)
    if ((keepsAlerts || !alerts?.length) && (keepsErrors || !errors?.length)) return

    const exit = setTimeout(() => setIsShown(false), timeout)
    return () => clearTimeout(exit)
  }, [alerts, errors, keepsAlerts, keepsErrors, timeout])

  return (
    <Arrival
      isShown={isShown}
      isFloating={!displayInline}
      aria-hidden={!isShown}
      pointerEvents={isShown ? 'box-none' : 'none'}
      style={[
        displayInline ? bannerStyles.wrapperInline : bannerStyles.wrapper,
        style,
        !displayInline && styles.floating,
      ]}
    >
      {errors?.map((error, index) => (
        <Banner
          // biome-ignore lint/suspicious/noArrayIndexKey: texts may be twice in a list, and positions are all it has.
          key={`error_${index}`}
          {...(typeof error === 'string' ? { text: error, occasion: errors } : error)}
          isError
          style={bannerStyle}
          onClear={clearError && (() => clearError(index))}
        />
      ))}
      {alerts?.map(({ text, type }, index) => (
        <Banner
          // biome-ignore lint/suspicious/noArrayIndexKey: as above.
          key={`alert_${index}`}
          text={text}
          type={type}
          style={bannerStyle}
          onClear={clearAlert && (() => clearAlert(index))}
        />
      ))}
    </Arrival>
  )
}

const styles = StyleSheet.create({ floating: { left: 0, alignItems: 'flex-end' } })
