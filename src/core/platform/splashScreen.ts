import { hideAsync, preventAutoHideAsync } from "expo-splash-screen";
import { reportError } from "@/core/diagnostics/reportError";

const report = (error: unknown) => reportError(error, "splash screen");

/** Keeps the splash screen until the first page has rendered. */
export const keepSplashScreen = () => void preventAutoHideAsync().catch(report);

export const hideSplashScreen = () => void hideAsync().catch(report);
