import Constants from "expo-constants";
import { runningPlatform } from "./runningPlatform";

const { android, ios } = Constants.expoConfig ?? {};

/** The build number; `undefined` in the browser preview. */
export const appBuild: string | number | undefined =
  runningPlatform === "ios" ? ios?.buildNumber : android?.versionCode;
