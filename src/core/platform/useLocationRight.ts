import { useEffect, useState } from "react";
import { PermissionsAndroid } from "react-native";
import { runningPlatform } from "./runningPlatform";

const rights = [
  PermissionsAndroid.PERMISSIONS.ACCESS_FINE_LOCATION,
  PermissionsAndroid.PERMISSIONS.ACCESS_COARSE_LOCATION,
] as const;

/**
 * Whether the phone's owner has been asked if web pages may know the place, where that's needed. A web
 * view of Android's asks for the exact place alone, and some phones don't even show such a question.
 * iPhones ask by themselves, and rightly.
 */
export function useLocationRight(isNeeded = false): boolean {
  const mustAsk = isNeeded && runningPlatform === "android";
  const [isAsked, setAsked] = useState(!mustAsk);
  useEffect(() => {
    if (!mustAsk) return;
    const goOn = () => setAsked(true);
    // The page itself finds out what the answer was.
    PermissionsAndroid.requestMultiple([...rights]).then(goOn, goOn);
  }, [mustAsk]);
  return isAsked;
}
