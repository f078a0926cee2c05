import { BackHandler } from "react-native";

/** Ends the app. iPhones let no app do that: there the player has to. */
export const exitApp = () => BackHandler.exitApp();
