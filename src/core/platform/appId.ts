import Constants from "expo-constants";
import { runningPlatform } from "./runningPlatform";

const { android, ios } = Constants.expoConfig ?? {};

/** The name under which the stores know the app, such as "com.example.app". */
export const appId: string =
  (runningPlatform === "ios" ? ios?.bundleIdentifier : android?.package) ?? "";
