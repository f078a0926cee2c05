import Constants from "expo-constants";
import { androidDeviceInfo } from "./androidDeviceInfo";
import { appVersion } from "./appVersion";

/** By this the web page of the registration knows that it is shown by the app, and on what phone. */
export function registrationUserAgent(): string {
  const { release, sdkLevel, manufacturer, model } = androidDeviceInfo();
  const build = Constants.expoConfig?.android?.versionCode ?? 1;
  const system = `Android ${release} (SDK ${sdkLevel})`;
  return `rivolo-mobile-app/rivolo-${appVersion}, ${build} (${system}, ${manufacturer} ${model})`;
}
