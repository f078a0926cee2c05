import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useIsRightToLeft } from "@/core/platform/useIsRightToLeft";

interface Props {
  readonly children: ReactNode;
}

/** Turns a picture round that points along the line, where people read from right to left. */
export const RtlMirror = ({ children }: Props) => (
  <View style={useIsRightToLeft() && styles.mirrored}>{children}</View>
);

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
