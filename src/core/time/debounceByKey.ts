import type { Disposer } from "@/core/state/Disposer";
import { after } from "./timers";

const waiting = new Map<string, Disposer>();

/**
 * Debounces by key, across the whole app: runs the action after a pause, unless the same key is used
 * again before. Returns a disposer that cancels it.
 */
export function debounceByKey(key: string, pause: number, action: () => void): Disposer {
  waiting.get(key)?.();
  if (pause <= 0) {
    action();
    return () => undefined;
  }
  const stop = after(pause, () => {
    dispose();
    action();
  });
  const dispose = () => {
    if (waiting.get(key) === dispose) waiting.delete(key);
    stop();
  };
  waiting.set(key, dispose);
  return dispose;
}
