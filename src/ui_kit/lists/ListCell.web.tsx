import { useLayoutEffect, useRef, useState } from "react";
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from "react-native";

/**
 * The frame of a list's row. A browser tells its size a moment late, to whoever asked then: by now
 * the row may have another number, and in a list that got shorter the old one is an error.
 * And only phones take the list's "left" for the start.
 */
export function ListCell({ onLayout, style, ...rest }: ViewProps) {
  const latest = useRef(onLayout);
  useLayoutEffect(() => {
    latest.current = onLayout;
  });
  const [report] = useState(() => (event: LayoutChangeEvent) => latest.current?.(event));
  const { left: start, ...frame } = StyleSheet.flatten(style);
  return <View {...rest} onLayout={report} style={{ ...frame, start }} />;
}
