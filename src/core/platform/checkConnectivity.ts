import { watchConnectivity } from "./connectivity";

/** Whether the internet can be reached now. */
export const checkConnectivity = (): Promise<boolean> =>
  new Promise((resolve) => {
    const stopWatching = watchConnectivity((isReachable) => {
      resolve(isReachable);
      // The first check may come before there is anything to stop.
      queueMicrotask(() => stopWatching());
    });
  });
