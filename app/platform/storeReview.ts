/** Asks how the user likes the app. The system decides whether the question shows. */
export async function requestReview(): Promise<void> {
  const store = await import('expo-store-review')
  if (await store.isAvailableAsync()) await store.requestReview()
}
