import type { Disposer } from "@/core/state/Disposer";
import { backHandlers } from "./backHandlers";

/** Listens in the capture phase: text fields stop the event from bubbling. */
const isFirst = { capture: true };

function listen({ key }: KeyboardEvent) {
  if (key === "Escape") backHandlers.press();
}

/** Handles the browser's back button and Escape, until disposed. */
export function watchBackButton(onPressed: () => void): Disposer {
  addEventListener("keydown", listen, isFirst);
  const dispose = backHandlers.add(onPressed);
  return () => {
    dispose();
    if (backHandlers.count === 0) removeEventListener("keydown", listen, isFirst);
  };
}
