import { StatusBar } from "react-native";

/** Clock and battery of the phone, readable on the app's own ground behind them. */
export function setStatusBarIcons(icons: "dark" | "light") {
  StatusBar.setBarStyle(icons === "dark" ? "dark-content" : "light-content", true);
}
