/*
 * Wraps each event in a Snowplow payload and posts it as a batch of one. The constructor works out
 * the address once; `track` doesn't wait for the request, so a failure shows up only in the log.
 */
import { log } from "@/core/diagnostics/log";
import { httpPostJson } from "@/core/http/httpPostJson";
import { generateUuidV4 } from "./generateUuidV4";
import type { SelfDescribing } from "./SelfDescribing";

const format = "iglu:com.snowplowanalytics.snowplow";

/** Sends self-describing events to a Snowplow collector, without a retry: a failed one is lost. */
export class EventCollector {
  private readonly url: string;

  constructor(
    /** With or without "https://". */
    endpoint: string,
    private readonly namespace: string,
  ) {
    const host = endpoint.replace(/\/+$/, "");
    this.url = `${/^https?:/.test(host) ? host : `https://${host}`}/com.snowplowanalytics.snowplow/tp2`;
  }

  track(event: SelfDescribing, contexts: readonly SelfDescribing[]) {
    // `ue_pr` and `co` are JSON texts within the JSON. Without contexts, `co` is left out, since
    // spreading `false` adds nothing.
    const entry = {
      e: "ue",
      p: "mob",
      tv: "rivolo-1",
      tna: this.namespace,
      aid: this.namespace,
      eid: generateUuidV4(),
      dtm: String(Date.now()),
      ue_pr: JSON.stringify({ schema: `${format}/unstruct_event/jsonschema/1-0-0`, data: event }),
      ...(contexts.length > 0 && {
        co: JSON.stringify({ schema: `${format}/contexts/jsonschema/1-0-1`, data: contexts }),
      }),
    };
    const batch = { schema: `${format}/payload_data/jsonschema/1-0-4`, data: [entry] };
    httpPostJson(this.url, batch).catch((error) => log("analytics", `Not sent: ${error}`));
  }
}
