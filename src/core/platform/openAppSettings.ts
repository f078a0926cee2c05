import { Linking } from "react-native";

/** The phone's own page about what it lets this app do. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();
