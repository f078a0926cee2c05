import Constants from "expo-constants";
import { androidDeviceInfo } from "./androidDeviceInfo";
import { appVersion } from "./appVersion";
import { runningPlatform } from "./runningPlatform";

/**
 * The user agent for the registration's web page, which thereby knows that it's shown in the app, and on
 * what phone.
 */
export function registrationUserAgent(): string {
  const { release, sdkLevel, manufacturer, model } = androidDeviceInfo();
  const build = Constants.expoConfig?.android?.versionCode ?? 1;
  // The page opens the app of the player's bank, for which it has to know the system.
  const system =
    runningPlatform === "ios" ? `iOS ${release}` : `Android ${release} (SDK ${sdkLevel})`;
  return `rivolo-mobile-app/rivolo-${appVersion}, ${build} (${system}, ${manufacturer} ${model})`;
}
