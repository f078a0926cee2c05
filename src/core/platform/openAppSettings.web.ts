/** Browsers have no such page. */
export const openAppSettings = async (): Promise<void> => {};
