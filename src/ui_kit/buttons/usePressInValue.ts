import { useLayoutEffect, useState } from "react";

/** In ms. A longer press refers to the current value: the player has seen it change. */
const longestTap = 1000;

class PressInValue<Value> {
  private taken?: { readonly value: Value; readonly time: number };

  constructor(public value: Value) {}

  /** Remembers the value that the player saw when the press began. Call it on `onPressIn`. */
  readonly take = () => {
    this.taken = { value: this.value, time: performance.now() };
  };

  /**
   * The value that the tap refers to. Screen readers tap without a press, so they get the current one.
   */
  read(): Value {
    const isRecent = this.taken && performance.now() - this.taken.time < longestTap;
    return this.taken && isRecent ? this.taken.value : this.value;
  }
}

/**
 * For buttons that accept what they show: if a price changes between press and release, the tap refers
 * to the former one.
 */
export function usePressInValue<Value>(value: Value): PressInValue<Value> {
  const [pressed] = useState(() => new PressInValue(value));
  useLayoutEffect(() => {
    pressed.value = value;
  }, [pressed, value]);
  return pressed;
}
