/** Browsers have no settings page for the app. */
export const openAppSettings = async (): Promise<void> => {};
