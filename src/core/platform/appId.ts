import Constants from "expo-constants";
import { runningPlatform } from "./runningPlatform";

const { android, ios } = Constants.expoConfig ?? {};

/** The app's id in the stores, such as "com.example.app". */
export const appId: string =
  (runningPlatform === "ios" ? ios?.bundleIdentifier : android?.package) ?? "";
