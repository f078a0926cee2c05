import { useRef } from "react";

/** Whoever holds the finger down for longer has seen what changed under it. */
const longestTap = 1000;

/**
 * For buttons that accept what is drawn: prices that change between the finger's coming down and its
 * leaving aren't those that the player tapped for.
 */
export function useAim<Value>(drawn: Value) {
  const aim = useRef<{ readonly value: Value; readonly time: number }>(undefined);
  return {
    take() {
      aim.current = { value: drawn, time: performance.now() };
    },
    /** What the tap is for. Screen readers tap without a finger. */
    read(): Value {
      const { current } = aim;
      return current && performance.now() - current.time < longestTap ? current.value : drawn;
    },
  };
}
