import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useWindowDimensions } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";
import { allowTurning, lockPortrait } from "@/core/platform/screenOrientation";

/** A phone on its side is lower than that; a wide window of a browser isn't. */
const lowestWindow = 600;

/** Lets the page turn with the phone, as long as no other lies over it. Says whether it has. */
export function useTurnedPage(): boolean {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const report = (error: unknown) => reportError(error, "screen orientation");
    const allow = () => void allowTurning().catch(report);
    const lock = () => void lockPortrait().catch(report);
    allow();
    const ends = [navigation?.addListener("focus", allow), navigation?.addListener("blur", lock)];
    return () => {
      for (const end of ends) end?.();
      lock();
    };
  }, [navigation]);
  const { width, height } = useWindowDimensions();
  return width > height && height < lowestWindow;
}
