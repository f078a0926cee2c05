import { useLayoutEffect, useState, useSyncExternalStore } from "react";

/** Holds what is drawn, and takes the latest value when the next frame begins. */
class FrameValue<Value> {
  private latest: Value;
  private frame: number | undefined;
  private onChange = () => {};

  constructor(private drawn: Value) {
    this.latest = drawn;
  }

  readonly read = () => this.drawn;

  readonly listen = (onChange: () => void) => {
    this.onChange = onChange;
    return () => {
      if (this.frame !== undefined) cancelAnimationFrame(this.frame);
      this.frame = undefined;
    };
  };

  offer(value: Value) {
    this.latest = value;
    if (value === this.drawn) return;
    this.frame ??= requestAnimationFrame(() => {
      this.frame = undefined;
      this.drawn = this.latest;
      this.onChange();
    });
  }
}

/** The value, which may change many times within a frame, as it is when the next one is drawn. */
export function useOncePerFrame<Value>(value: Value): Value {
  const [frames] = useState(() => new FrameValue(value));
  useLayoutEffect(() => frames.offer(value), [frames, value]);
  return useSyncExternalStore(frames.listen, frames.read, frames.read);
}
