import { appGate } from "@/core/navigation/appGate";
import type { Disposer } from "@/core/state/Disposer";
import { thirdPartyScreens } from "./thirdPartyScreens";

let isGuarded = false;

/**
 * Call it before opening a library's native screen. If the app is locked and the player away for a
 * minute, that screen is closed. `onAbsence` is called a moment earlier, for libraries that can close it
 * themselves.
 */
export function guardThirdPartyScreens(onAbsence: () => void = () => undefined): Disposer {
  const tell = () => thirdPartyScreens?.setLocked(appGate.has("lock"));
  if (!isGuarded) appGate.addListener(tell);
  isGuarded = true;
  tell();
  const subscription = thirdPartyScreens?.addListener("onAbsence", onAbsence);
  return () => subscription?.remove();
}
