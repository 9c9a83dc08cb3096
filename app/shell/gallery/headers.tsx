/*
 * Shows the header in its colours and with its kinds of action, two of them clear over a coloured
 * box, and the logo alone at the end. The handlers do nothing, so a press changes nothing here.
 */
import { StyleSheet, View } from 'react-native'
import { colors } from '../../core/colors'
import { units } from '../../ui/theme/units'
import { Header, Icon, Logo } from '../components'
import type { Group } from './group'

const close = () => {}
/**
 * With 47 characters it has to share its bar with a close button and a text action.
 */
const long = 'Datenschutzeinstellungen und Benachrichtigungen'

/**
 * The action that is only an icon has no words of its own, so actionLabel supplies them.
 */
const Headers = () => (
  <>
    <Header title="Settings" onPressClose={close} />
    <Header title={long} light actionTitle="Speichern" onPressAction={close} onPressClose={close} />
    <Header
      title="An icon alone"
      actionContent={<Icon name="share" />}
      actionLabel="Share this page"
      onPressAction={close}
      onPressClose={close}
    />
    <Header title="Dark" dark onPressClose={close} />
    <Header title="Grey" grey backIcon="close" onPressClose={close} />
    <Header logo backBlack onPressClose={close} />
    <View style={styles.photo}>
      <Header title="Over a photo" dark clear onPressClose={close} />
      <Header
        title="With the button lower"
        dark
        clear
        backButtonStyle={styles.lower}
        onPressClose={close}
      />
    </View>
    <Logo />
  </>
)

export const headers: Group = { name: 'Headers', Group: Headers }

/**
 * The box is two header heights tall, one for each clear header in it.
 */
const styles = StyleSheet.create({
  lower: { marginTop: 3 * units.spacing },
  photo: { height: 2 * units.size.header, backgroundColor: colors.alienDark },
})
