import type { Disposer } from "@/core/state/Disposer";

/** Calls back with whether the browser is online: at once, and on each change. */
export function watchConnectivity(onCheck: (isReachable: boolean) => void): Disposer {
  const check = () => onCheck(navigator.onLine);
  addEventListener("online", check);
  addEventListener("offline", check);
  check();
  return () => {
    removeEventListener("online", check);
    removeEventListener("offline", check);
  };
}
