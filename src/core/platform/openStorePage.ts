import { appId } from "./appId";
import { openExternalUrl } from "./openExternalUrl";
import { runningPlatform } from "./runningPlatform";

/**
 * Opens the app's page in the phone's store, for ratings. `appStoreId` is its id in Apple's App Store.
 */
export const openStorePage = (appStoreId: number) =>
  openExternalUrl(
    runningPlatform === "ios"
      ? `https://apps.apple.com/app/id${appStoreId}?action=write-review`
      : `https://play.google.com/store/apps/details?id=${appId}`,
  );
