import { memoize } from 'es-toolkit/function/memoize'
import { Component, type ComponentType } from 'react'
import { getDisplayName } from '../getDisplayName'
import { isBlank, isEmail, isPassword } from './validity'

type Status = {
  /** The name of the field that should have the focus. */
  focusField: string | null
  /** Fields show what is wrong with them. */
  validate: boolean
  /** The submission is pending. A form that must not be sent twice disables its button and its return key meanwhile. */
  working: boolean
}

type NameOf<Values> = keyof Values & string

/** Handlers are memoised by the name of the field, so that no field is drawn again for a new handler. */
type Handlers<Values> = {
  createChange: <Name extends NameOf<Values>>(name: Name) => (value: Values[Name]) => void
  createToggle: (name: NameOf<Values>) => () => void
  /** For the return key of the previous field: moves the focus to this one. */
  createFocus: (name: NameOf<Values>) => () => void
  handleReset: () => void
  handleSubmit: () => void
  handleSuccess: (result?: unknown) => void
}

/** Returns the props of a field by its name. The field's return key moves the focus to the field `next`. */
type GetField<Values> = <Name extends NameOf<Values>>(
  name: Name,
  next?: NameOf<Values>,
) => {
  name: Name
  value: Values[Name]
  onChange: (value: Values[Name]) => void
  focusField: string | null
  returnKeyType?: 'next'
  blurOnSubmit?: boolean
  onSubmitEditing?: () => void
}

/** What the form's component gets. */
export type FormProps<Values> = Values & Status & Handlers<Values> & { getField: GetField<Values> }

/** Whoever handles a submission calls one of these. After `onReject` the form keeps what was entered. */
export type Submission<Values> = Values & {
  onSuccess: (result?: unknown) => void
  onReject: () => void
}

export type FormOwnerProps<Values> = {
  /** Values that the owner keeps, and changes on `onChange`. */
  fields?: Partial<Values>
  onChange?: (change: { name: NameOf<Values>; value: unknown }) => void
  onSubmit?: (submission: Submission<Values>) => void
  onInvalid?: () => void
  onReset?: () => void
  /** Without it, a success empties the form. */
  onSuccess?: (result: unknown) => void
}

type Initial<Values, Props> = Values | ((props: Props) => Values)
const isFunction = <Values, Props>(
  initial: Initial<Values, Props>,
): initial is (props: Props) => Values => typeof initial === 'function'

const resting: Status = { focusField: null, validate: false, working: false }

const isMissing = (value: unknown, name: string) =>
  name === 'email' ? !isEmail(value) : isBlank(value)

/** A higher-order component for forms: gives the values of the fields, and what changes, checks and submits them. */
export function createForm<Own extends object, Values extends object>(
  View: ComponentType<Own & FormProps<Values>>,
  initial: Initial<Values, Own>,
  required: readonly NameOf<Values>[] = [],
  isInvalid: (value: unknown, name: string, values: Values) => boolean = isMissing,
) {
  type Props = Own & FormOwnerProps<Values>

  return class Form extends Component<Props, Status & { values: Values }> {
    static displayName = `formHandlers(${getDisplayName(View)})`

    first = { ...resting, values: isFunction(initial) ? initial(this.props) : initial }
    override state = this.first

    getValues = (): Values => ({ ...this.state.values, ...this.props.fields })

    change(name: NameOf<Values>, value: unknown) {
      const { onChange } = this.props
      if (onChange) onChange({ name, value })
      else this.setState(({ values }) => ({ values: { ...values, [name]: value } }))
    }

    isValid() {
      const values = this.getValues()
      const { email, password }: { email?: unknown; password?: unknown } = values
      return (
        (email === undefined || isEmail(email)) &&
        (password === undefined || isPassword(password)) &&
        !required.some((name) => isInvalid(values[name], name, values))
      )
    }

    handleRejection = () => this.setState({ validate: true, working: false })

    handlers: Handlers<Values> = {
      createChange: memoize((name) => (value) => this.change(name, value)),

      createToggle: memoize((name) => () => this.change(name, !this.getValues()[name])),

      createFocus: memoize((name) => () => {
        const focus = () => this.setState({ focusField: name })
        // The person has left the field that was focused last: `focusField` must change for it to be focused again.
        if (this.state.focusField === name) this.setState({ focusField: null }, focus)
        else focus()
      }),

      handleSubmit: () => {
        const { onSubmit, onInvalid } = this.props
        if (!this.isValid()) {
          this.setState({ focusField: null, validate: true })
          onInvalid?.()
        } else if (onSubmit) {
          this.setState({ focusField: null, working: true })
          const { handleSuccess: onSuccess } = this.handlers
          onSubmit({ ...this.getValues(), onSuccess, onReject: this.handleRejection })
        }
      },

      handleSuccess: (result) => {
        const { onSuccess } = this.props
        if (onSuccess) onSuccess(result)
        else this.setState(this.first)
      },

      handleReset: () => {
        const { onReset } = this.props
        if (onReset) onReset()
        else this.setState(this.first)
      },
    }

    override render() {
      const { values: _, ...status } = this.state
      const values = this.getValues()
      const { createChange, createFocus } = this.handlers
      const getField: GetField<Values> = (name, next) => ({
        name,
        value: values[name],
        onChange: createChange(name),
        focusField: status.focusField,
        ...(next && {
          returnKeyType: 'next',
          // Otherwise a phone's keyboard would begin to close between two fields.
          blurOnSubmit: false,
          onSubmitEditing: createFocus(next),
        }),
      })
      return <View {...this.props} {...values} {...status} {...this.handlers} getField={getField} />
    }
  }
}
