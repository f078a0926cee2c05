import type { ReactNode } from "react";
import { Platform } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

interface Props {
  readonly children: ReactNode;
}

/** Covers all pages. On iPhones, sheets lie above the app's own views, and this above the sheets. */
export const WindowOverlay = ({ children }: Props) =>
  Platform.OS === "ios" ? <FullWindowOverlay>{children}</FullWindowOverlay> : children;
