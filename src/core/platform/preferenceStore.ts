import { createMMKV } from "react-native-mmkv";
import type { TextStore } from "./Preferences";

/** The phone's key-value store; the browser's local storage in the preview. */
export const preferenceStore: TextStore = createMMKV({ id: "preferences" });
