import type { EventParameters } from "@/core/platform/outsideServices";
import { debounceByKey } from "@/core/time/debounceByKey";
import { logAnalyticsEvent } from "./logAnalyticsEvent";

const pause = 5000;

/** Of a burst of events with one name, such as while typing, only the last is sent. */
export const logAnalyticsEventDebounced = (name: string, parameters?: EventParameters) =>
  debounceByKey(name, pause, () => logAnalyticsEvent(name, parameters));
