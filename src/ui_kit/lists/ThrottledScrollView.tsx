import { useEffect, useRef } from "react";
import { ScrollView, type ScrollViewProps } from "react-native";
import type { Disposer } from "@/core/state/Disposer";
import { after } from "@/core/time/timers";

/**
 * Throttles the scroll events to a list, and delivers them after the next frame: rows that the list then
 * renders are far off the screen, and would only delay that frame.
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
