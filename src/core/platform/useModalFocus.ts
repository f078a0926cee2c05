import { useEffect, useRef } from "react";
import { AccessibilityInfo, Keyboard, type View } from "react-native";

/**
 * Brings the focus to what has come to lie over the page. The ref is for the first thing that a
 * screen reader should say of it.
 */
export function useModalFocus() {
  const first = useRef<View>(null);
  useEffect(() => {
    // It belongs to a field that is out of reach now.
    Keyboard.dismiss();
    if (first.current) AccessibilityInfo.sendAccessibilityEvent(first.current, "focus");
  }, []);
  return first;
}
