/** Browsers have no permission for tracking. */
export async function askForTracking(): Promise<void> {}
