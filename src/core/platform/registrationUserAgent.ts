import Constants from "expo-constants";
import { androidDeviceInfo } from "./androidDeviceInfo";
import { appVersion } from "./appVersion";
import { runningPlatform } from "./runningPlatform";

/** By this the web page of the registration knows that it is shown by the app, and on what phone. */
export function registrationUserAgent(): string {
  const { release, sdkLevel, manufacturer, model } = androidDeviceInfo();
  const build = Constants.expoConfig?.android?.versionCode ?? 1;
  // The bank's page may lead to another app, which isn't the same one there.
  const system =
    runningPlatform === "ios" ? `iOS ${release}` : `Android ${release} (SDK ${sdkLevel})`;
  return `rivolo-mobile-app/rivolo-${appVersion}, ${build} (${system}, ${manufacturer} ${model})`;
}
