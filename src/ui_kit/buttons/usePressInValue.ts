import { useLayoutEffect, useState } from "react";

/** Whoever holds the finger down for longer has seen what changed under it. */
const longestTap = 1000;

class PressInValue<Value> {
  private taken?: { readonly value: Value; readonly time: number };

  constructor(public drawn: Value) {}

  /** The finger comes down. */
  readonly take = () => {
    this.taken = { value: this.drawn, time: performance.now() };
  };

  /** What the tap is for. Screen readers tap without a finger. */
  read(): Value {
    const isRecent = this.taken && performance.now() - this.taken.time < longestTap;
    return this.taken && isRecent ? this.taken.value : this.drawn;
  }
}

/**
 * For buttons that accept what is drawn: prices that change between the finger's coming down and its
 * leaving aren't those that the player tapped for.
 */
export function usePressInValue<Value>(drawn: Value): PressInValue<Value> {
  const [pressed] = useState(() => new PressInValue(drawn));
  useLayoutEffect(() => {
    pressed.drawn = drawn;
  }, [pressed, drawn]);
  return pressed;
}
