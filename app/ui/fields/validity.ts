export const isEmail = (value: unknown) => typeof value === 'string' && /.+@.+\..+/.test(value)

export const PASSWORD_LENGTH = 6
export const isPassword = (value: unknown) =>
  typeof value === 'string' && value.length >= PASSWORD_LENGTH

/** Nothing, or nothing that can be seen. */
export const isBlank = (value: unknown) => `${value ?? ''}`.trim() === ''
