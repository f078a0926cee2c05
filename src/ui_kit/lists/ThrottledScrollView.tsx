import { useEffect, useRef } from "react";
import { ScrollView, type ScrollViewProps } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/**
 * Tells its list of a scroll after the frame that shows it, and not of each: what the list then draws
 * lies far ahead, and would only delay the frame.
 */
export function ThrottledScrollView({ onScroll, ...rest }: ScrollViewProps) {
  const stop = useRef<Disposer>(undefined);
  useEffect(() => () => stop.current?.(), []);
  return (
    <ScrollView
      {...rest}
      scrollEventThrottle={50}
      onScroll={(event) => {
        stop.current?.();
        stop.current = after(0, () => onScroll?.(event));
      }}
    />
  );
}
