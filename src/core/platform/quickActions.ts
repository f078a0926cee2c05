import { addListener, initial, setItems } from "expo-quick-actions";
import { Platform } from "react-native";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

interface QuickAction {
  readonly id: string;
  readonly title: string;
  /** Android's is a key of `androidIcons` in `app.config.js`. */
  readonly icon: { readonly android: string; readonly ios: string };
}

/**
 * Adds an action to the menu of the app's icon. Calls back with each action chosen, also with the one
 * that started the app, or one that an older version had added.
 */
export function offerQuickAction(action: QuickAction, onChosen: (id: string) => void): Disposer {
  setItems([{ ...action, icon: Platform.select(action.icon) }]).catch((error) =>
    log("quick actions", `Not offered: ${error}`),
  );
  if (initial) onChosen(initial.id);
  const subscription = addListener(({ id }) => onChosen(id));
  return () => subscription.remove();
}
