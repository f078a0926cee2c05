import type { Disposer } from "@/core/state/Disposer";
import { backHandlers } from "./backHandlers";

/** Text fields keep keys from whoever listens after them. */
const isFirst = { capture: true };

function listen({ key }: KeyboardEvent) {
  if (key === "Escape") backHandlers.press();
}

/** Takes the browser's way back, for which Escape stands in, until the returned end. */
export function watchBackButton(onPressed: () => void): Disposer {
  addEventListener("keydown", listen, isFirst);
  const dispose = backHandlers.add(onPressed);
  return () => {
    dispose();
    if (backHandlers.count === 0) removeEventListener("keydown", listen, isFirst);
  };
}
