import type { ViewStyle } from "react-native";
import { useAppTheme } from "@/core/theme/useAppTheme";

/**
 * The shadow of a toast and other floating cards; `undefined` if their colour stands out from the page.
 */
export function useFloatingShadow(): ViewStyle | undefined {
  const { toastFill, pageBackground, textPrimary } = useAppTheme();
  return toastFill === pageBackground ? { boxShadow: `0 8px 24px ${textPrimary}29` } : undefined;
}
