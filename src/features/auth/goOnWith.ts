import type { End } from "@/core/state/End";

/** Goes on with what a promise brings, unless that is no longer wanted by then. */
export function goOnWith<Result>(promise: Promise<Result>, goOn: (result: Result) => void): End {
  let isWanted = true;
  promise.then((result) => {
    if (isWanted) goOn(result);
  });
  return () => {
    isWanted = false;
  };
}
