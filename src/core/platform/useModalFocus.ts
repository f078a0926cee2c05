import { useEffect, useRef } from "react";
import { AccessibilityInfo, Keyboard, type View } from "react-native";

/**
 * Moves the focus to an overlay when it opens. The ref is for the element that a screen reader should
 * read first.
 */
export function useModalFocus() {
  const first = useRef<View>(null);
  useEffect(() => {
    // The keyboard belongs to a field below the overlay.
    Keyboard.dismiss();
    if (first.current) AccessibilityInfo.sendAccessibilityEvent(first.current, "focus");
  }, []);
  return first;
}
