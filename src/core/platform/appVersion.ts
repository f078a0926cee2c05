import Constants from "expo-constants";

/** The version of the installed app, such as "1.0.0". */
export const appVersion: string = Constants.expoConfig?.version ?? "0.0.0";
