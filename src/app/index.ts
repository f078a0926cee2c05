import "@expo/metro-runtime";
import { registerRootComponent } from "expo";
import { keepSplashScreen } from "@/core/platform/splashScreen";
import { App } from "./App";

keepSplashScreen();
registerRootComponent(App);
