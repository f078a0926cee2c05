import type { Disposer } from "@/core/state/Disposer";
import { appGate } from "./appGate";

/**
 * For links, push messages and whatever else comes from outside: runs the action once the main pages are
 * mounted, the stored login is restored or refused, and the app is unlocked. If all that is so already,
 * at once.
 */
export const whenAppIsOpen = (action: () => void): Disposer =>
  appGate.wait(() => appGate.isOpen, action);
