import { reloadAppAsync } from "expo";
import { type ReactNode, useEffect } from "react";
import { I18nManager } from "react-native";
import { preferenceStore } from "./preferenceStore";

interface Props {
  readonly isRightToLeft: boolean;
  readonly children: ReactNode;
}

const preferenceKey = "layout_direction";

/** The direction in which all within it is read. A phone takes a new one when the app starts again. */
export function DirectionFrame({ isRightToLeft, children }: Props) {
  useEffect(() => {
    if (I18nManager.isRTL === isRightToLeft) return;
    // A phone that refuses is asked once, or the app would start for ever.
    const wanted = isRightToLeft ? "rtl" : "ltr";
    if (preferenceStore.getString(preferenceKey) === wanted) return;
    preferenceStore.set(preferenceKey, wanted);
    I18nManager.allowRTL(isRightToLeft);
    I18nManager.forceRTL(isRightToLeft);
    reloadAppAsync("Another direction of reading");
  }, [isRightToLeft]);
  return children;
}
