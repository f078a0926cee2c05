import type { Disposer } from "@/core/state/Disposer";
import { every } from "@/core/time/timers";
import type { TreeSubscription } from "./TreeSubscription";

/** Time between two refreshes, in ms. */
const longestDelay = 10 * 60_000;

/**
 * For queries such as "games of the next 3 hours": the backend counts from the time of the request, so
 * the request is repeated regularly. `isTimed` returns whether the current query depends on the time.
 */
export const refreshPeriodically = (data: TreeSubscription, isTimed = () => true): Disposer =>
  every(longestDelay, () => isTimed() && data.renew());
