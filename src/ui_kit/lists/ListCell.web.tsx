import { useLayoutEffect, useRef, useState } from "react";
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from "react-native";

/**
 * The component of a list's cells. Browsers call `onLayout` late: by then the cell may have another
 * index, and its former one may be out of range. So only the latest `onLayout` is called. The list
 * places its cells by their distance from the left; for languages read from right to left, this
 * component changes that to "start", which phones do by themselves.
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
