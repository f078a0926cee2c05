import { StatusBar } from "react-native";

/** Sets the colour of the status bar's icons, to stand out from the app's background. */
export function setStatusBarIcons(icons: "dark" | "light") {
  StatusBar.setBarStyle(icons === "dark" ? "dark-content" : "light-content", true);
}
