import { BackHandler } from "react-native";

/** Closes the app. Does nothing on iPhones, which don't allow that. */
export const exitApp = () => BackHandler.exitApp();
