import type { Disposer } from "@/core/state/Disposer";

/** Goes on with what a promise brings, unless that is no longer wanted by then. */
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
