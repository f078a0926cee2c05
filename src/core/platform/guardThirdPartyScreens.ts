import { appGate } from "@/core/navigation/appGate";
import type { Disposer } from "@/core/state/Disposer";
import { thirdPartyScreens } from "./thirdPartyScreens";

let isGuarded = false;

/**
 * Before another company's screen opens: has it close once the player of a locked app has been away for a
 * minute. `onAbsence` comes a moment earlier, for a library that closes it by itself.
 */
export function guardThirdPartyScreens(onAbsence: () => void = () => undefined): Disposer {
  const tell = () => thirdPartyScreens?.setLocked(appGate.has("lock"));
  if (!isGuarded) appGate.addListener(tell);
  isGuarded = true;
  tell();
  const subscription = thirdPartyScreens?.addListener("onAbsence", onAbsence);
  return () => subscription?.remove();
}
