/*
 * Tells a component whether its page has the focus in React Navigation, and renders it again when
 * that changes.
 */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";

/** Whether no other page lies over this one. */
export function useIsOnTop(): boolean {
  const navigation = useContext(NavigationContext);
  // Has to stay the same function between renders, or `useSyncExternalStore` would unsubscribe and
  // subscribe again each time.
  const listen = useCallback(
    (listener: () => void) => {
      const ends = [
        navigation?.addListener("focus", listener),
        navigation?.addListener("blur", listener),
      ];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  // Without a navigator around it, there's nothing to listen to, and the page counts as being on
  // top.
  const read = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(listen, read, read);
}
