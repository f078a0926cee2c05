import type { ReactNode } from "react";
import { Platform } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

interface Props {
  readonly children: ReactNode;
}

/**
 * Shows its children above all pages. On iPhones, sheets lie above the app's normal views, so this takes
 * a native overlay.
 */
export const WindowOverlay = ({ children }: Props) =>
  Platform.OS === "ios" ? <FullWindowOverlay>{children}</FullWindowOverlay> : children;
