import { NavigationContext } from "@react-navigation/native";
import { useContext, useEffect } from "react";
import { useWindowDimensions } from "react-native";
import { reportError } from "@/core/diagnostics/reportError";
import { allowRotation, lockPortrait } from "@/core/platform/screenOrientation";
import { combineDisposers } from "@/core/state/combineDisposers";

/** Height in points. A lower window is a phone in landscape, and not just a wide browser window. */
const lowestWindow = 600;

/** Lets the page rotate with the phone while it's focused. Returns whether the phone is in landscape. */
export function useAutoRotate(): boolean {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    const report = (error: unknown) => reportError(error, "screen orientation");
    const allow = () => void allowRotation().catch(report);
    const lock = () => void lockPortrait().catch(report);
    allow();
    return combineDisposers(
      navigation?.addListener("focus", allow),
      navigation?.addListener("blur", lock),
      lock,
    );
  }, [navigation]);
  const { width, height } = useWindowDimensions();
  return width > height && height < lowestWindow;
}
