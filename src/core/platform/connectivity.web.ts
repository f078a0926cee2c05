import type { End } from "@/core/state/End";

/** Tells whether the browser has a network: at once, and at each change. */
export function watchConnectivity(onCheck: (isReachable: boolean) => void): End {
  const check = () => onCheck(navigator.onLine);
  addEventListener("online", check);
  addEventListener("offline", check);
  check();
  return () => {
    removeEventListener("online", check);
    removeEventListener("offline", check);
  };
}
