export const isEmail = (value: unknown) => typeof value === 'string' && /.+@.+\..+/.test(value)

export const PASSWORD_LENGTH = 6
export const isPassword = (value: unknown) =>
  typeof value === 'string' && value.length >= PASSWORD_LENGTH

/** Whether a value is missing, empty, or only white space. */
export const isBlank = (value: unknown) => `${value ?? ''}`.trim() === ''
