import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

interface Props {
  readonly children: ReactNode;
}

/** Mirrors a directional picture, such as an arrow, for languages read from right to left. */
export const RtlMirror = ({ children }: Props) => (
  <View style={useIsRightToLeft() && styles.mirrored}>{children}</View>
);

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
