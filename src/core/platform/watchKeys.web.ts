import type { Disposer } from "@/core/state/Disposer";

/** Tells each key that is pressed, by the browser's name for it. */
export function watchKeys(onKey: (key: string) => void): Disposer {
  const listen = ({ key }: KeyboardEvent) => onKey(key);
  addEventListener("keydown", listen);
  return () => removeEventListener("keydown", listen);
}
