import { appId } from "./appId";
import { openExternalUrl } from "./openExternalUrl";
import { runningPlatform } from "./runningPlatform";

/** Leaves for the app's page in the phone's store, where players rate it. Apple has a number for it. */
export const openStorePage = (appStoreId: number) =>
  openExternalUrl(
    runningPlatform === "ios"
      ? `https://apps.apple.com/app/id${appStoreId}?action=write-review`
      : `https://play.google.com/store/apps/details?id=${appId}`,
  );
