/*
 * Lets the up and down arrow keys turn the wheel by one number, and holds its frame at the top
 * when the browser scrolls it.
 */
import type { KeyboardEvent, UIEvent } from "react";
import type { ViewProps } from "react-native";

const steps: Readonly<Record<string, 1 | -1>> = { ArrowUp: -1, ArrowDown: 1 };

export function wheelFrame(step: (by: 1 | -1) => void): ViewProps {
  const onKeyDown = ({ key }: KeyboardEvent) => {
    const by = steps[key];
    if (by) step(by);
  };
  // Browsers scroll rows into view even with `overflow: hidden`.
  const onScroll = ({ currentTarget }: UIEvent) => {
    currentTarget.scrollTop = 0;
  };
  // `ViewProps` doesn't declare both handlers, hence the cast.
  return { onKeyDown, onScroll } as ViewProps;
}
