/** Browsers have no such permission. */
export async function askForTracking(): Promise<void> {}
