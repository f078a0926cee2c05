import type { Disposer } from "@/core/state/Disposer";

/** Calls back with the name of each pressed key. */
export function watchKeys(onKey: (key: string) => void): Disposer {
  const listen = ({ key }: KeyboardEvent) => onKey(key);
  addEventListener("keydown", listen);
  return () => removeEventListener("keydown", listen);
}
