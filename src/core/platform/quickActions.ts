import { addListener, initial, setItems } from "expo-quick-actions";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

interface QuickAction {
  readonly id: string;
  readonly title: string;
}

/**
 * Puts an action into the menu of the app's icon. Tells the id of each one that is chosen, the one
 * that started the app included; those that an older version left behind, too.
 */
export function offerQuickAction(action: QuickAction, onChosen: (id: string) => void): Disposer {
  setItems([action]).catch((error) => log("quick actions", `Not offered: ${error}`));
  if (initial) onChosen(initial.id);
  const subscription = addListener(({ id }) => onChosen(id));
  return () => subscription.remove();
}
