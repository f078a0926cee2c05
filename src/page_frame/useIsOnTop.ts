/*
 * Treats the focus of the surrounding screen as an external store: a focus or blur event makes
 * React read `isFocused()` again.
 */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";
import { joinEnds } from "@/core/state/joinEnds";

/** Whether no other page lies over this one. */
export function useIsOnTop(): boolean {
  const navigation = useContext(NavigationContext);
  const listen = useCallback(
    (listener: () => void) =>
      joinEnds(
        navigation?.addListener("focus", listener),
        navigation?.addListener("blur", listener),
      ),
    [navigation],
  );
  // Outside a navigator there is nothing to ask, so the answer is true.
  const read = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(listen, read, read);
}
