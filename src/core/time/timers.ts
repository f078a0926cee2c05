import type { Disposer } from "@/core/state/Disposer";

/** Runs the action once, after this many milliseconds. */
export function after(ms: number, action: () => void): Disposer {
  const timer = setTimeout(action, ms);
  return () => clearTimeout(timer);
}

/** Resolves after this many milliseconds. With 0, tasks that already wait run first. */
export const pause = (ms: number) => new Promise<void>((resolve) => void after(ms, resolve));

/** Runs the action each time that this many milliseconds have passed. */
export function every(ms: number, action: () => void): Disposer {
  const timer = setInterval(action, ms);
  return () => clearInterval(timer);
}
