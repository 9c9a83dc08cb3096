/** Nothing is left to load: the typeface is part of Android's project, by `app.json`. */
export const useTypeface = () => {}
