import type * as phone from './autofill'

/** There is no event for autofill, but its pseudo-class can start an animation, which has one. */
const NAME = 'autofill'
const rules = `@keyframes ${NAME} { from { display: block } } input:autofill { animation: ${NAME} 1ms }`

export const onAutofill: typeof phone.onAutofill = (listener) => {
  const style = document.createElement('style')
  style.textContent = rules
  document.head.append(style)
  const handleStart = ({ animationName }: AnimationEvent) => {
    if (animationName === NAME) listener()
  }
  document.addEventListener('animationstart', handleStart)
  return () => {
    style.remove()
    document.removeEventListener('animationstart', handleStart)
  }
}
