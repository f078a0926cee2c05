import type { ViewStyle } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

/** The shadow of what floats over a page. Only where it has the page's own colour does it need one. */
export function useFloatingShadow(): ViewStyle | undefined {
  const { toastFill, pageBackground, textPrimary } = useAppTheme();
  return toastFill === pageBackground ? { boxShadow: `0 8px 24px ${textPrimary}29` } : undefined;
}
