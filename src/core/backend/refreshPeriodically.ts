import type { Disposer } from "@/core/state/Disposer";
import { every } from "@/core/time/timers";
import type { TreeSubscription } from "./TreeSubscription";

/** Milliseconds by which data may fall behind. */
const longestDelay = 10 * 60_000;

/**
 * For data of the next hours: the backend reckons these from the question on, so it's asked anew now and
 * then. `isTimed` tells whether that is so at the moment.
 */
export const refreshPeriodically = (data: TreeSubscription, isTimed = () => true): Disposer =>
  every(longestDelay, () => isTimed() && data.renew());
