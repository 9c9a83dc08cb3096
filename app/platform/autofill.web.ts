import type * as phone from './autofill'

/** There is no event for it, but the look of the field changes, and with it an animation can start. */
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
