import { addListener, initial, setItems } from "expo-quick-actions";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

interface QuickAction {
  readonly id: string;
  readonly title: string;
}

/**
 * Adds an action to the menu of the app's icon. Calls back with each action chosen, also with the one
 * that started the app, or one that an older version had added.
 */
export function offerQuickAction(action: QuickAction, onChosen: (id: string) => void): Disposer {
  setItems([action]).catch((error) => log("quick actions", `Not offered: ${error}`));
  if (initial) onChosen(initial.id);
  const subscription = addListener(({ id }) => onChosen(id));
  return () => subscription.remove();
}
