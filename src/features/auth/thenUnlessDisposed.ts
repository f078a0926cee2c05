import type { Disposer } from "@/core/state/Disposer";

/** Calls `goOn` with the promise's result. Returns a disposer that prevents it. */
export function thenUnlessDisposed<Result>(
  promise: Promise<Result>,
  goOn: (result: Result) => void,
): Disposer {
  let isWanted = true;
  promise.then((result) => {
    if (isWanted) goOn(result);
  });
  return () => {
    isWanted = false;
  };
}
