// Loaded lazily: needed on Android only, and only for an update.
const loadLibrary = () => import("expo-in-app-updates");

/** Whether Google Play has a newer version for this phone. */
export async function hasStoreUpdate(): Promise<boolean> {
  const { checkForUpdate } = await loadLibrary();
  return (await checkForUpdate()).updateAvailable;
}

/**
 * Starts Google Play's update screen, which covers the app until the update is installed or the player
 * refuses. Returns false if it can't start.
 */
export async function startStoreUpdate(): Promise<boolean> {
  const { startUpdate } = await loadLibrary();
  return startUpdate(true);
}
