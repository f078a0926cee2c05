/*
 * Keeps the former index in `shown` while its child closes, then swaps the child and opens the
 * section again.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Easing } from "react-native";
import { after } from "@/core/time/timers";
import { ExpandCollapse } from "./ExpandCollapse";

interface Props {
  readonly index: number;
  readonly children: readonly ReactNode[];
}

const time = 500;
const curve = Easing.bezier(0.25, 0.1, 0.25, 1);

/** Shows one picture of several. The former one closes before the next one opens. */
export function DelayedStateSwitcher({ index, children }: Props) {
  const [shown, setShown] = useState(index);

  useEffect(() => {
    if (shown === index) return;
    // A further change cancels the timer: going from 0 to 1 to 2 within 500 ms never shows 1, and
    // going back to 0 just opens it again.
    return after(time, () => setShown(index));
  }, [shown, index]);

  return (
    <ExpandCollapse isOpen={shown === index} duration={time} curve={curve}>
      {children[shown]}
    </ExpandCollapse>
  );
}
