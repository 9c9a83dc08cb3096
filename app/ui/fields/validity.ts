export const isEmail = (value: unknown) => typeof value === 'string' && /.+@.+\..+/.test(value)
export const isPassword = (value: unknown) => typeof value === 'string' && value.length >= 6
