import Constants from "expo-constants";
import { runningPlatform } from "./runningPlatform";

const { android, ios } = Constants.expoConfig ?? {};

/** Tells the builds of one version apart. The preview in the browser has none. */
export const appBuild: string | number | undefined =
  runningPlatform === "ios" ? ios?.buildNumber : android?.versionCode;
