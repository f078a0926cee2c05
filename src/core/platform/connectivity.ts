import { addEventListener } from "@react-native-community/netinfo";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Tells whether the internet can be reached: at once, and whenever the phone's networks change. The
 * library's own patience, 15 s, suits a slow line. To set another silences whoever watches already.
 */
export const watchConnectivity = (onCheck: (isReachable: boolean) => void): Disposer =>
  addEventListener(({ isInternetReachable }) => {
    // Null while a check still runs.
    if (isInternetReachable !== null) onCheck(isInternetReachable);
  });
