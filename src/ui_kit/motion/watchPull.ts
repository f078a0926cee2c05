import type { Disposer } from "@/core/state/Disposer";

interface Watcher {
  /** `way` is how far the finger is below the point where it touched down. */
  readonly onPull: (way: number) => void;
  readonly onRelease: (way: number) => void;
}

/** Detects in browsers that a list is pulled down from its top. */
export function watchPull(view: unknown, { onPull, onRelease }: Watcher): Disposer {
  const frame = view as HTMLElement;
  const end = new AbortController();
  const { signal } = end;
  let from: Touch | undefined;
  let way = 0;

  const release = () => {
    if (way > 0) onRelease(way);
    from = undefined;
    way = 0;
  };

  frame.addEventListener(
    "touchstart",
    ({ touches, target }) => {
      from = touches.length === 1 && isAtTop(target as Element, frame) ? touches[0] : undefined;
    },
    { signal, passive: true },
  );
  frame.addEventListener(
    "touchmove",
    (event) => {
      const finger = event.touches[0];
      if (!from || !finger) return;
      const [x, y] = [finger.clientX - from.clientX, finger.clientY - from.clientY];
      // Only the first move decides: upward and horizontal drags belong to the list and its items.
      if (way === 0 && y <= Math.abs(x)) {
        from = undefined;
        return;
      }
      // Prevents the browser's own scrolling and pull-to-refresh.
      event.preventDefault();
      way = Math.max(1, y);
      onPull(way);
    },
    { signal, passive: false },
  );
  frame.addEventListener("touchend", release, { signal });
  frame.addEventListener("touchcancel", release, { signal });
  return () => end.abort();
}

function isAtTop(touched: Element, frame: Element): boolean {
  for (let view: Element | null = touched; view && view !== frame; view = view.parentElement) {
    if (view.scrollTop > 0) return false;
  }
  return true;
}
