// Only Android phones load it, and those only when there is something to update.
const loadLibrary = () => import("expo-in-app-updates");

/** Whether Google's store, from which the app came, has a newer version for this phone. */
export async function hasStoreUpdate(): Promise<boolean> {
  const { checkForUpdate } = await loadLibrary();
  return (await checkForUpdate()).updateAvailable;
}

/**
 * Lets that store take over: the app waits below until it's updated, or the player has refused.
 * False where the store won't.
 */
export async function startStoreUpdate(): Promise<boolean> {
  const { startUpdate } = await loadLibrary();
  return startUpdate(true);
}
