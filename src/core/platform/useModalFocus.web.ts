import { useEffect, useRef } from "react";
import type { View } from "react-native";

/** Moves the focus to an overlay when it opens, unless one of its fields has it already. */
export function useModalFocus() {
  const first = useRef<View>(null);
  useEffect(() => {
    const element = first.current as HTMLElement | null;
    if (!element || element.closest("[aria-modal]")?.contains(document.activeElement)) return;
    // No focus ring around an element that can't be pressed.
    if (element.tabIndex < 0) element.style.outline = "none";
    element.focus({ preventScroll: true });
  }, []);
  return first;
}
