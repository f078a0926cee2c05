import { watchConnectivity } from "./connectivity";

/** Whether the internet can be reached now. */
export const checkConnectivity = (): Promise<boolean> =>
  new Promise((resolve) => {
    const stopWatching = watchConnectivity((isReachable) => {
      resolve(isReachable);
      // The first check may call back at once, before `stopWatching` is assigned.
      queueMicrotask(() => stopWatching());
    });
  });
