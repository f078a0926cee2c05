import { useEffectEvent, useLayoutEffect, useState } from "react";
import type { End } from "@/core/state/End";
import { after } from "@/core/time/timers";

/** Cells whose content has changed, in the order in which they are drawn. */
const waiting = new Set<() => void>();
let isDrawing = false;

function drawNext() {
  const [draw] = waiting;
  isDrawing = draw !== undefined;
  if (!draw) return;
  waiting.delete(draw);
  draw();
  after(0, drawNext);
}

function waitForTurn(draw: () => void): End {
  waiting.add(draw);
  if (!isDrawing) {
    isDrawing = true;
    after(0, drawNext);
  }
  return () => waiting.delete(draw);
}

/**
 * The value, once it's this cell's turn; until then the one before. A list that gives many cells new
 * content at once would keep the finger waiting until the last is drawn: so each gets a moment of its
 * own. Only what the player sees already has no time for that.
 */
export function useTurn<Value>(value: Value, isInSight: () => boolean): Value {
  const [drawn, setDrawn] = useState(value);
  const hurries = useEffectEvent(isInSight);
  useLayoutEffect(() => {
    if (drawn === value) return;
    const draw = () => setDrawn(() => value);
    if (!hurries()) return waitForTurn(draw);
    draw();
  }, [drawn, value]);
  return drawn;
}
