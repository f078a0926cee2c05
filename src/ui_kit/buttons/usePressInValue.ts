import { useLayoutEffect, useState } from "react";
import { isTyping } from "@/core/platform/isTyping";
import { tapGuardTime } from "../motion/useIsTappable";
import { taps } from "./taps";

/** In ms. A longer press refers to the current value: the player has seen it change. */
const longestTap = 1000;

class PressInValue<Value> {
  private taken?: {
    readonly value: Value;
    readonly time: number;
    readonly isTyping: boolean;
  };

  constructor(public value: Value) {}

  /** Remembers the value that the player saw when the press began. Call it on `onPressIn`. */
  readonly take = () => {
    this.taken = { value: this.value, time: performance.now(), isTyping: isTyping() };
  };

  /**
   * The value that the tap refers to. Screen readers tap without a press, so they get the current one.
   */
  read(): Value {
    return this.recent ? this.recent.value : this.value;
  }

  /**
   * Whether the press began so soon after content had moved by itself that it was meant for what was
   * there before. `replacedAt`: when the button's own content was replaced.
   */
  isBlind(replacedAt = Number.NEGATIVE_INFINITY): boolean {
    const { time = Number.POSITIVE_INFINITY } = this.recent ?? {};
    return [replacedAt, taps.movedAt].some((at) => at <= time && time < at + tapGuardTime);
  }

  /** Whether the keyboard was open when the press began: browsers close it before the tap counts. */
  get wasTyping(): boolean {
    return this.recent?.isTyping ?? isTyping();
  }

  private get recent() {
    const { taken } = this;
    return taken && performance.now() - taken.time < longestTap ? taken : undefined;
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
