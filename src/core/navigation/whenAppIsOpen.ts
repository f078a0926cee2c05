import type { Disposer } from "@/core/state/Disposer";
import { appGate } from "./appGate";

/**
 * For links, messages and whatever else comes from outside: runs the action once the main pages
 * stand, the login that the phone remembers is restored or refused, and the app is unlocked. That is
 * at once where all this is so already.
 */
export const whenAppIsOpen = (action: () => void): Disposer =>
  appGate.wait(() => appGate.isOpen, action);
