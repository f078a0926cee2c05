import { hideAsync, preventAutoHideAsync } from "expo-splash-screen";
import { reportError } from "@/core/diagnostics/reportError";

const report = (error: unknown) => reportError(error, "splash screen");

/** Keeps the phone's own splash on the screen until there is something to see. */
export const keepSplashScreen = () => void preventAutoHideAsync().catch(report);

export const hideSplashScreen = () => void hideAsync().catch(report);
