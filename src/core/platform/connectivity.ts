import { addEventListener } from "@react-native-community/netinfo";
import type { Disposer } from "@/core/state/Disposer";

/**
 * Calls back with whether the internet can be reached: at once, and whenever the phone's networks
 * change. Leave the library's timeout of 15 s, which suits slow connections: setting another one removes
 * all listeners.
 */
export const watchConnectivity = (onCheck: (isReachable: boolean) => void): Disposer =>
  addEventListener(({ isInternetReachable }) => {
    // Null while a check is under way.
    if (isInternetReachable !== null) onCheck(isInternetReachable);
  });
