import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { showPhoneFrame } from "@/core/platform/phoneFrame";
import { keepSplashScreen } from "@/core/platform/splashScreen";
import { App } from "./App";

if (!showPhoneFrame()) {
  keepSplashScreen();
  registerRootComponent(App);
  // Set by "npm start". Release builds leave the module out.
  if (__DEV__ && process.env.EXPO_PUBLIC_HOT_RELOAD) require("./development/hotReload");
}
