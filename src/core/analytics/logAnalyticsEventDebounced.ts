import type { EventParameters } from "@/core/platform/outsideServices";
import { debounceByKey } from "@/core/time/debounceByKey";
import { logAnalyticsEvent } from "./logAnalyticsEvent";

const pause = 5000;

/** One event for a burst of the same name, such as typing: the last, once it has been quiet. */
export const logAnalyticsEventDebounced = (name: string, parameters?: EventParameters) =>
  debounceByKey(name, pause, () => logAnalyticsEvent(name, parameters));
