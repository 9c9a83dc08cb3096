/*
 * Shows components for text and pictures: Markdown, confetti, a sentence with placeholders, an
 * expandable description, contents that depend on the sign-in, a ripple and a marquee. The sample
 * texts are constants of the module. The one local state, `falls`, counts the presses of the
 * confetti button and restarts the animation.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import photo from '../../assets/images/splash.png'
import { colors } from '../../core/colors'
import { markdownStyles } from '../../events/challengeLayout'
import { font } from '../../ui/theme/typography'
import { units } from '../../ui/theme/units'
import {
  ConfettiAnimation,
  ImageMarqueeAnim,
  MarkdownView,
  NotSignedIn,
  Ripple,
  SignedIn,
  TextButton,
  TextCompound,
  TextExpander,
} from '../components'
import type { Group } from './group'

/**
 * Twelve copies make the text long enough to give the expander something to fold.
 */
const description = 'Am frühen Morgen lag der Nebel noch über dem Tal. '.repeat(12)

/**
 * The lines start at the margin because a template literal keeps its indentation, and Markdown
 * reads four leading spaces as a code block.
 */
const article = `# Light in the fog
Come **early**, and bring:

1. a tripod
2. tea, and [a map](https://www.example.org)

> The sea waits for nobody.`

function Texts() {
  // At 0 there is no confetti. Each press changes the `key`, so React discards the old animation
  // and mounts a new one that starts from the beginning; with a constant key a second press would
  // merely render the first one again.
  const [falls, setFalls] = useState(0)
  // The placeholders in `TextCompound` are named after the keys of `meta`. `what` has its own
  // renderer, which takes the first entry of the array, here “your photo”.
  return (
    <>
      <MarkdownView styles={markdownStyles}>{article}</MarkdownView>
      <TextButton label="Confetti" onPress={() => setFalls(falls + 1)} />
      {falls > 0 && <ConfettiAnimation key={falls}>{(overlay) => overlay}</ConfettiAnimation>}
      <TextCompound
        text="%{name} and %{count} others like %{what}."
        meta={{ name: 'Maya', count: 12, what: ['your photo'] }}
        renderers={{ what: ([thing]) => <Text style={styles.link}>{thing}</Text> }}
        wrappers={{ default: <Text style={styles.strong} /> }}
        wrap={Text}
        style={styles.text}
      />
      <TextExpander description={description} style={styles.text} />
      <SignedIn>
        {(isSignedIn) => <Text style={styles.text}>{isSignedIn ? 'Signed in' : 'Signed out'}</Text>}
      </SignedIn>
      <NotSignedIn>
        <Text style={styles.text}>Only for visitors</Text>
      </NotSignedIn>
      <Ripple style={styles.tile} rippleColor={colors.white}>
        <Text style={styles.onDark}>Touch me</Text>
      </Ripple>
      <View style={styles.tile}>
        <ImageMarqueeAnim placeholder={photo} />
      </View>
    </>
  )
}

export const texts: Group = { name: 'Texts and pictures', Group: Texts }

const styles = StyleSheet.create({
  text: { ...font.bodyM, color: colors.textMain },
  strong: { color: colors.black, textDecorationLine: 'underline' },
  link: { color: colors.link },
  onDark: { ...font.bodyM, color: colors.white },
  tile: { width: 240, height: 160, padding: units.spacing, backgroundColor: colors.btnBgDark },
})
