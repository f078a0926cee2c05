/** A browser has nothing to ask. */
export async function askForTracking(): Promise<void> {}
