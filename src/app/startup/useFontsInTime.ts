import { useFonts } from "expo-font";
import { useEffect, useState } from "react";
import { after } from "@/core/time/timers";
import { fonts } from "../fonts";

const longestWait = 1000;

/** True once texts can be drawn. Fonts that are late, or never come, cost the looks, not the app. */
export function useFontsInTime(): boolean {
  const [areLoaded, error] = useFonts(fonts);
  const [isLate, setLate] = useState(false);
  useEffect(() => after(longestWait, () => setLate(true)), []);
  return areLoaded || error !== null || isLate;
}
