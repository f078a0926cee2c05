import type { ReactNode } from "react";
import { Platform } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

interface Props {
  readonly children: ReactNode;
}

/** Lies over all pages. iPhones put sheets above the app's own views, and this above the sheets. */
export const WindowOverlay = ({ children }: Props) =>
  Platform.OS === "ios" ? <FullWindowOverlay>{children}</FullWindowOverlay> : children;
