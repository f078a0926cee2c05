import { log } from "@/core/diagnostics/log";
import { loadWhenIdle } from "./loadWhenIdle";
import type { SelfDescribing } from "./SelfDescribing";

/** What the library would report of itself. Events carry what the app says, and nothing else. */
const ownReports = {
  lifecycleAutotracking: false,
  installAutotracking: false,
  screenEngagementAutotracking: false,
  screenContext: false,
  sessionContext: false,
  platformContext: false,
  deepLinkContext: false,
};

/** Sends self-describing events to a collector. Those of a phone without a network wait for one. */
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
