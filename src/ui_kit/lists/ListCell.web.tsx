import { useLayoutEffect, useRef, useState } from "react";
import { type LayoutChangeEvent, StyleSheet, View, type ViewProps } from "react-native";

/**
 * The component of a list's cells. Browsers report a cell's size late: always to the latest `onLayout`,
 * since by then the cell may have another index, and a former one may be out of range. It also turns the
 * list's "left" into "start", which only phones do by themselves.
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
