import { reloadAppAsync } from "expo";
import { type ReactNode, useEffect } from "react";
import { I18nManager } from "react-native";
import { Preferences } from "./Preferences";
import { preferenceStore } from "./preferenceStore";

interface Props {
  readonly isRightToLeft: boolean;
  readonly children: ReactNode;
}

const preferences = new Preferences(preferenceStore);
const preferenceKey = "layout_direction";

/** Sets the reading direction of the whole app. A phone only applies a new one when the app restarts. */
export function DirectionFrame({ isRightToLeft, children }: Props) {
  useEffect(() => {
    if (I18nManager.isRTL === isRightToLeft) return;
    // Only tried once, and never if that can't be stored: on a phone that refuses, the app would restart
    // for ever.
    const wanted = isRightToLeft ? "rtl" : "ltr";
    if (preferences.read(preferenceKey, "") === wanted) return;
    if (!preferences.save(preferenceKey, wanted)) return;
    I18nManager.allowRTL(isRightToLeft);
    I18nManager.forceRTL(isRightToLeft);
    reloadAppAsync("Another direction of reading");
  }, [isRightToLeft]);
  return children;
}
