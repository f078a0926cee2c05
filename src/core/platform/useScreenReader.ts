import { useEffect, useState } from "react";
import { AccessibilityInfo } from "react-native";

/** Whether the phone reads its screen out. What changes by itself would interrupt it. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(false);
  useEffect(() => {
    AccessibilityInfo.isScreenReaderEnabled().then(setOn, () => undefined);
    const subscription = AccessibilityInfo.addEventListener("screenReaderChanged", setOn);
    return () => subscription.remove();
  }, []);
  return isOn;
}
