import type { End } from "@/core/state/End";

/** Tells each key that is pressed, by the browser's name for it. */
export function watchKeys(onKey: (key: string) => void): End {
  const listen = ({ key }: KeyboardEvent) => onKey(key);
  addEventListener("keydown", listen);
  return () => removeEventListener("keydown", listen);
}
