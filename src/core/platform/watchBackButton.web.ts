import type { Disposer } from "@/core/state/Disposer";
import { backWatchers } from "./backWatchers";

/** Text fields keep keys from whoever listens after them. */
const isFirst = { capture: true };

function listen({ key }: KeyboardEvent) {
  if (key === "Escape") backWatchers.press();
}

/** Takes the browser's way back, for which Escape stands in, until the returned end. */
export function watchBackButton(onPressed: () => void): Disposer {
  addEventListener("keydown", listen, isFirst);
  const end = backWatchers.add(onPressed);
  return () => {
    end();
    if (backWatchers.count === 0) removeEventListener("keydown", listen, isFirst);
  };
}
