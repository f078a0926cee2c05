import type { Disposer } from "@/core/state/Disposer";
import { every } from "@/core/time/timers";
import type { TreeSubscription } from "./TreeSubscription";

/** Milliseconds by which data may fall behind. */
const longestDelay = 10 * 60_000;

/**
 * For data of the next hours: the backend counts these from the time of the request, so it's repeated
 * regularly. `isTimed` tells whether the current request has such a time.
 */
export const refreshPeriodically = (data: TreeSubscription, isTimed = () => true): Disposer =>
  every(longestDelay, () => isTimed() && data.renew());
