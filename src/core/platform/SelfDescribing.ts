import type { JsonObject } from "@/core/backend/protocol";

/** Data with the address of its schema, as Snowplow expects it. */
export interface SelfDescribing {
  readonly schema: string;
  readonly data: JsonObject;
}
