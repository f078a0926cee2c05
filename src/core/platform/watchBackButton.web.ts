import type { End } from "@/core/state/End";

/** Text fields keep keys from whoever listens after them. */
const isFirst = { capture: true };

const watchers: (() => void)[] = [];

function listen({ key }: KeyboardEvent) {
  if (key === "Escape") watchers.at(-1)?.();
}

/** A browser's back button can't be taken. Escape stands in for it; the latest watcher has it. */
export function watchBackButton(onPressed: () => void): End {
  if (watchers.length === 0) addEventListener("keydown", listen, isFirst);
  watchers.push(onPressed);
  return () => {
    watchers.splice(watchers.lastIndexOf(onPressed), 1);
    if (watchers.length === 0) removeEventListener("keydown", listen, isFirst);
  };
}
