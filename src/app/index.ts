import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { showPhoneFrame } from "@/core/platform/phoneFrame";
import { keepSplashScreen } from "@/core/platform/splashScreen";
import { App } from "./App";

if (!showPhoneFrame()) {
  keepSplashScreen();
  registerRootComponent(App);
}
