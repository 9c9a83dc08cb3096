/** How far (in points) and how fast (in points a second) a finger went when it left. */
export type Pan = {
  translationX: number
  translationY: number
  velocityX: number
  velocityY: number
}
