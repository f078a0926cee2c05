import { addEventListener, configure } from "@react-native-community/netinfo";
import type { End } from "@/core/state/End";

/** Tells whether the internet can be reached: at once, and whenever the phone's networks change. */
export function watchConnectivity(onCheck: (isReachable: boolean) => void): End {
  configure({ reachabilityRequestTimeout: 5000 });
  return addEventListener(({ isInternetReachable }) => {
    // Null while a check still runs.
    if (isInternetReachable !== null) onCheck(isInternetReachable);
  });
}
