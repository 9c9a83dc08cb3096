/*
 * Shows one photograph and a Like button whose press renders a dialog with a heading. The
 * photograph is built into the script, so its size and address are known before the first render.
 */
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import { Image, Pressable, StyleSheet, Text, View } from 'react-native'
import type { Photo } from './photos'

/** The build writes it into the script, so that the page needn't request it. */
declare const FIRST_PHOTO: Photo

/** A photograph with a button that opens a panel. */
function Page() {
  // Nothing sets it back, so the panel stays once it is open.
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Image source={{ uri }} style={{ width, height }} />
      <Pressable aria-label="Like" style={styles.button} onPress={() => setOpen(true)}>
        <Text>♡</Text>
      </Pressable>
      {isOpen && (
        <View role="dialog" style={styles.panel}>
          <Text role="heading">Join</Text>
        </View>
      )}
    </>
  )
}

const width = document.documentElement.clientWidth
/**
 * Keeps the proportions: 1200 by 800 on a page 390 wide gives 260. At a pixel ratio of 3 the
 * address then asks for 1170 by 780.
 */
const height = Math.round((width * FIRST_PHOTO.height) / FIRST_PHOTO.width)
const uri = `${FIRST_PHOTO.src}?w=${width * devicePixelRatio}&h=${height * devicePixelRatio}`

const styles = StyleSheet.create({
  button: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  panel: { position: 'absolute', inset: 0, backgroundColor: '#fff' },
})

const root = document.getElementById('root')
if (root) createRoot(root).render(<Page />)
