/*
 * Turns the navigator's focus and blur events into a boolean that renders the calling component
 * again when it changes.
 */
import { NavigationContext } from "@react-navigation/native";
import { useCallback, useContext, useSyncExternalStore } from "react";
import { combineDisposers } from "@/core/state/combineDisposers";

/** Whether no other page covers this one. */
export function useIsPageFocused(): boolean {
  const navigation = useContext(NavigationContext);
  // Keeps its identity while `navigation` is the same; a new function would make React subscribe
  // again on each render.
  const listen = useCallback(
    (listener: () => void) =>
      combineDisposers(
        navigation?.addListener("focus", listener),
        navigation?.addListener("blur", listener),
      ),
    [navigation],
  );
  const read = () => navigation?.isFocused() ?? true;
  return useSyncExternalStore(listen, read, read);
}
