/** A browser has no such page. */
export const openAppSettings = async (): Promise<void> => {};
