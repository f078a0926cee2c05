import { useEffect, useRef } from "react";
import type { View } from "react-native";

/** Brings the focus to what has come to lie over the page, unless a field there has taken it. */
export function useModalFocus() {
  const first = useRef<View>(null);
  useEffect(() => {
    const element = first.current as HTMLElement | null;
    if (!element || element.closest("[aria-modal]")?.contains(document.activeElement)) return;
    // A ring is for what can be pressed.
    if (element.tabIndex < 0) element.style.outline = "none";
    element.focus({ preventScroll: true });
  }, []);
  return first;
}
