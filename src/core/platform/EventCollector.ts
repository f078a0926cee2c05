import { log } from "@/core/diagnostics/log";
import { loadWhenIdle } from "./loadWhenIdle";
import type { SelfDescribing } from "./SelfDescribing";

/** Switches off what the library would report by itself: only the app's own events are sent. */
const ownReports = {
  lifecycleAutotracking: false,
  installAutotracking: false,
  screenEngagementAutotracking: false,
  screenContext: false,
  sessionContext: false,
  platformContext: false,
  deepLinkContext: false,
};

/** Sends self-describing events to a Snowplow collector. While the phone is offline, they're queued. */
export class EventCollector {
  private readonly tracker;

  constructor(
    /** With or without "https://". */
    endpoint: string,
    namespace: string,
  ) {
    this.tracker = loadWhenIdle(async () => {
      const { newTracker } = await import("@snowplow/react-native-tracker");
      return newTracker({ endpoint, namespace, appId: namespace, ...ownReports });
    });
  }

  track(event: SelfDescribing, contexts: readonly SelfDescribing[]) {
    this.tracker()
      .then((tracker) => tracker.trackSelfDescribingEvent(event, [...contexts]))
      .catch((error) => log("analytics", `Not tracked: ${error}`));
  }
}
