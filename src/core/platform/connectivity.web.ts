import type { Disposer } from "@/core/state/Disposer";

/** Tells whether the browser has a network: at once, and at each change. */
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
